import type { ChatCustomData, ChatElemType, ChatRecord, UnsentMessage } from '@/framework/api/records/chat';
import type { Yuan } from '@/framework/api/records/money';
import type { ServiceMessage } from '@/platform/chat/types';
import { readCustomData, textOf } from './readCustomData';

export const EChatElemType = {
  TEXT: 'text',
  IMAGE: 'image',
  LINK: 'link',
  VOICE: 'voice',
  TIPS: 'tips',
  PREVIEW: 'preview',
} as const satisfies Record<string, ChatElemType>;

/** The goods that a message shows. */
export interface ChatGoods {
  zdid: number;
  gid: number;
  itemTitle: string;
  itemImgUrl: string;
  itemPrice?: Yuan | string;
}

export interface ChatMessage {
  id: string;
  /** The ids in the stored history and at the chat service. A message that came from both has both. */
  recordId?: string;
  serviceId?: string;
  /** Sent from this phone, but not accepted by the service yet, or refused. */
  state?: 'sending' | 'failed';
  /** Chat accounts. */
  fromUserId: string;
  toUserId: string;
  /** The text; for a picture its address, for a goods "/". */
  content: string;
  /** Unix seconds. */
  timestamp: number;
  /** Its position, if that isn't given by its time. */
  place?: number;
  type: ChatElemType;
  goods?: ChatGoods;
}

const toGoods = ({ type, gid, zdid, title = '', goodsImageUrl = '', price }: ChatCustomData): ChatGoods | undefined =>
  type === EChatElemType.LINK && Number(gid)
    ? {
        zdid: Number(zdid) || 0,
        gid: Number(gid),
        itemTitle: title,
        itemImgUrl: goodsImageUrl,
        itemPrice: price as Yuan,
      }
    : undefined;

/** Undefined when it can't be read, or shows a goods that it doesn't name. */
const withCustomData = (message: Omit<ChatMessage, 'type' | 'goods'>, data: unknown): ChatMessage | undefined => {
  const custom = readCustomData(data);
  if (!custom) return undefined;
  const goods = toGoods(custom);
  return custom.type === EChatElemType.LINK && !goods ? undefined : { ...message, type: custom.type, goods };
};

/** Converts a record of the stored history. */
export const fromRecord = (record: ChatRecord): ChatMessage | undefined =>
  withCustomData(
    {
      id: `record-${record.id}`,
      recordId: String(record.id),
      fromUserId: record.fromAccount,
      toUserId: record.toAccount,
      content: textOf(record.payload[0]?.MsgContent?.Text) ?? '',
      timestamp: record.sendTime,
    },
    record.cloudCustomData,
  );

/** Converts a message of the chat service. */
export const fromService = ({ ID, from, to, time, payload, cloudCustomData }: ServiceMessage) =>
  withCustomData(
    {
      id: ID,
      serviceId: ID,
      fromUserId: from,
      toUserId: to,
      content: textOf(payload?.text) ?? '',
      timestamp: time,
    },
    cloudCustomData,
  );

/** The app's own data for a message that this phone sends. */
export const toCustomData = ({ type, goods }: Pick<ChatMessage, 'type' | 'goods'>): ChatCustomData =>
  goods
    ? {
        type,
        title: goods.itemTitle,
        goodsImageUrl: goods.itemImgUrl,
        price: goods.itemPrice as number,
        gid: String(goods.gid),
        zdid: String(goods.zdid || ''),
        goodsNo: '',
        asking: true,
      }
    : { type };

/** Converts a message that the phone has stored because it may not have arrived. */
export const fromUnsent = ({ id, content, custom, after }: UnsentMessage, own: string, peer: string): ChatMessage => ({
  id,
  fromUserId: own,
  toUserId: peer,
  content,
  timestamp: after,
  type: custom.type,
  goods: toGoods(custom),
});
