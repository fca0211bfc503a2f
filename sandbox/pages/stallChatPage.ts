import { goodsOfStall } from '../world/goods/goods';
import { goodsPicture } from '../world/goods/goodsPictures';
import { signatureOf } from '../world/messages/chatLogins';
import { chatsOf, readChat, messagesBetween, type ChatMessage } from '../world/messages/chats';
import { findStall } from '../world/stalls/stalls';
import type { World } from '../world/World';
import { escapeHtml, layout, linkList } from './layout';

const line = ({ from, text, custom }: ChatMessage): string => {
  const who = from.startsWith('s:') ? '我' : '买家';
  if (custom.type === 'image') return `<p>${who}：<img src="${escapeHtml(text)}" alt="图片" style="width:160px"></p>`;
  return `<p>${who}：${escapeHtml(custom.title ? `[宝贝] ${custom.title}` : text)}</p>`;
};

/** A value inside a script of the page. */
const inScript = (value: unknown): string => JSON.stringify(value).replaceAll('<', '\\u003c');

/**
 * Runs in the page: signs the stall in, sends what is typed, and reloads the page for new messages. Messages that
 * arrive while it reloads are unread.
 */
const script = (login: object, buyer: string | null): string => `
const line = io(location.pathname.replace(/\\/pages\\/.*/, '') + '/sockets/chat', { transports: ['websocket'] });
line.on('connect', () => line.emit('ask', 'login', ${inScript(login)}, () => {
  document.title = '在线';
  line.emit('ask', 'conversations', {}, ({ data }) => {
    if (data.some((chat) => chat.userProfile.userID === ${inScript(buyer)} && chat.unreadCount)) location.reload();
  });
}));
line.on('messages', () => location.reload());
const say = (text, type) => line.emit('ask', 'send',
  { to: ${inScript(buyer)}, text, cloudCustomData: JSON.stringify({ type }) }, () => location.reload());`;

const writing = (picture: string): string =>
  `<form onsubmit="event.preventDefault();say(words.value,'text')">` +
  '<input id="words" aria-label="回复" style="width:100%;height:40px;box-sizing:border-box"><button>发送</button></form>' +
  `<button onclick="say('${picture}','image')">发一张图</button>`;

/** For manual tests: the chats of a stall, and a page to answer one of them as the stall. */
export const stallChatPage = (world: World, sid: string, buyer: string | null): string | undefined => {
  const stall = findStall(world, sid);
  if (!stall) return undefined;
  const account = `s:${stall.sid}`;
  const [goods] = goodsOfStall(world, stall);
  const links = chatsOf(world, account).map(
    ({ peer, last }) => [`${peer} ${last.text}`, `?sid=${sid}&buyer=${peer}`] as const,
  );
  if (buyer) readChat(world, account, buyer);
  const talk = buyer ? messagesBetween(world, account, buyer).toReversed().map(line).join('') : '';
  return layout(
    `${stall.shopName}的客服`,
    `${buyer ? talk + writing(goods ? goodsPicture(goods) : '') : linkList(links)}` +
      `<script src="/socket.io/socket.io.js"></script>` +
      `<script>${script({ userID: account, userSig: signatureOf(world, account) }, buyer)}</script>`,
  );
};
