import type { Lists } from '../lists/Lists';

/** A stall as chats name it. */
export interface ChatStall {
  sid?: number;
  shop_name?: string;
  is_gold?: number | boolean;
}

/** A chat account: "u:" and a user id, or "s:" and a stall id. */
export interface ImAccount {
  account: string;
}

export type ChatElemType = 'text' | 'image' | 'link' | 'voice' | 'tips' | 'preview';

/** What rides along with a chat message; the goods fields belong to goods cards. */
export interface ChatCustomData {
  type: ChatElemType;
  title?: string;
  goodsImageUrl?: string;
  price?: number;
  gid?: string;
  zdid?: string;
  sid?: string;
  goodsNo?: string;
  asking?: boolean;
}

/** One message of the kept history. */
export interface ChatRecord {
  id: number;
  fromAccount: string;
  toAccount: string;
  /** Unix seconds. */
  sendTime: number;
  payload: { MsgContent: { Text: string } }[];
  cloudCustomData: ChatCustomData;
}

export const chatRecord: Lists<ChatRecord> = { payload: [] };

/** A greeting that a stall sends by itself. */
export interface WelcomeMessage {
  id: number;
  msg: string;
  createdTime: number;
}

/** What the user has sent without hearing that it arrived. */
export interface UnsentMessage {
  id: string;
  content: string;
  custom: ChatCustomData;
  /** The service dates it later than this, in Unix seconds. */
  after: number;
}
