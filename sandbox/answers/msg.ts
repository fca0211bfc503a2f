import type { MsgCaption, NotificationMessage, ServiceContactItem } from '@/framework/api/records/notice';
import { NoticeMsgType } from '@/framework/config/enums/messages';
import type { Account } from '../world/accounts';
import { timeText } from '../world/Clock';
import { markRead, messagesOf, type Message } from '../world/messages/inbox';
import { pageOf } from '../world/paging';
import { findStall } from '../world/stalls/stalls';
import type { World } from '../world/World';
import { signedIn, type Answers } from './answer';

const headings: Partial<Record<NoticeMsgType, string>> = {
  [NoticeMsgType.customer_service]: '官方客服',
  [NoticeMsgType.gudie]: '拿货指南',
  [NoticeMsgType.platform]: '平台通知',
  [NoticeMsgType.order]: '订单通知',
  [NoticeMsgType.stock]: '备货通知',
};

const contacts: ServiceContactItem[] = [
  { type: 'chatWebView', title: '在线客服', subtitle: '9:00-22:00', value: '' },
  { type: 'offcialQQ', title: '官方QQ', subtitle: '9:00-22:00', value: '/pages/keqq' },
  { type: 'phone', title: '客服电话', subtitle: '020-00001234', value: '020-00001234' },
];

const heading = (kind: NoticeMsgType, messages: Message[], summary = ''): MsgCaption => {
  const [latest] = messages;
  return {
    msg_type: kind,
    text: headings[kind] ?? '',
    unread_count: messages.filter(({ isRead }) => !isRead).length,
    last_news_time: latest ? timeText(latest.time) : '',
    last_news_content: latest?.content ?? summary,
    icon: '',
    ...(kind === NoticeMsgType.customer_service && { has: contacts }),
  };
};

const menu = (world: World, user: Account | undefined, kinds: NoticeMsgType[], sid?: number): MsgCaption[] => [
  heading(NoticeMsgType.customer_service, [], '有问题，找官方客服'),
  heading(NoticeMsgType.gudie, [], '第一次拿货？看这里'),
  ...kinds.map((kind) => heading(kind, messagesOf(world, user, kind, sid))),
];

/** The stall that the user acts as, if it belongs to them. */
const ownStall = (world: World, user: Account, sid: string | undefined): number | undefined => {
  const stall = findStall(world, sid);
  return stall?.ownerId === user.id ? stall.sid : undefined;
};

const shown = ({ id, isRead, title, content, time, opens }: Message): NotificationMessage => ({
  id,
  status: Number(isRead),
  title,
  app_content: content,
  time: timeText(time),
  extra_param: opens,
});

const { platform, order, stock } = NoticeMsgType;

export const msg: Answers<'msg'> = {
  getMsgMenuWithoutAuth: (world) => menu(world, undefined, [platform]),
  getMsgMenuV4: (world, { sid }, caller) => {
    const user = signedIn(caller);
    const stall = ownStall(world, user, sid);
    return menu(world, user, stall ? [platform, order, stock] : [platform, order], stall);
  },
  getMsgListWithoutAuth: (world, { page, msg_type = '' }) => ({
    list: pageOf(messagesOf(world, undefined, msg_type), { page }, shown).items,
  }),
  getMsgList: (world, { page, msg_type = '', sid }, caller) => {
    const user = signedIn(caller);
    return { list: pageOf(messagesOf(world, user, msg_type, ownStall(world, user, sid)), { page }, shown).items };
  },
  postMsgMarkRead: (world, { ids, msg_type }, caller) => {
    const kinds = msg_type?.split(',');
    const meant = new Set(ids?.map(String));
    markRead(world, signedIn(caller), ({ id, kind }) => kinds?.includes(kind) ?? meant.has(String(id)));
  },
};
