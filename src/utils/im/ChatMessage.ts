import type { ChatCustomData, ChatElemType, ChatRecord, UnsentMessage } from '../../framework/api/records/chat';
import type { Yuan } from '../../framework/api/records/money';
import type { ServiceMessage } from '../../platform/chat/types';
import { readCustomData } from './chatCaptions';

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
  type === EChatElemType.LINK && gid
    ? {
        zdid: Number(zdid) || 0,
        gid: Number(gid),
        itemTitle: title,
        itemImgUrl: goodsImageUrl,
        itemPrice: price as Yuan,
      }
    : undefined;

/** Converts a record of the stored history. */
export const fromRecord = (record: ChatRecord): ChatMessage => ({
  id: `record-${record.id}`,
  recordId: String(record.id),
  fromUserId: record.fromAccount,
  toUserId: record.toAccount,
  content: record.payload[0]?.MsgContent?.Text ?? '',
  timestamp: record.sendTime,
  type: record.cloudCustomData?.type,
  goods: record.cloudCustomData && toGoods(record.cloudCustomData),
});

/** Converts a message of the chat service; undefined when it can't be read. */
export const fromService = (message: ServiceMessage): ChatMessage | undefined => {
  const custom = readCustomData(message.cloudCustomData);
  if (!custom) return undefined;
  const { ID, from, to, time, payload } = message;
  const content = payload?.text ?? '';
  return {
    id: ID,
    serviceId: ID,
    fromUserId: from,
    toUserId: to,
    content,
    timestamp: time,
    type: custom.type,
    goods: toGoods(custom),
  };
};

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
