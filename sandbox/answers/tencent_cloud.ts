/*
 * Serves the app's chat: account names, their signatures, the messages between two accounts and a
 * stall's welcome messages. Users have accounts such as `u:7` and stalls such as `s:3`, built from
 * their ids. `getAccount`, `getAccountSign` and `getChatRecords` must build the user form alike,
 * since the last compares it with the accounts in the request.
 */
import type { ChatRecord } from '@/framework/api/records/chat';
import { signatureOf } from '../world/messages/chatLogins';
import { messagesBetween, type ChatMessage } from '../world/messages/chats';
import { welcomesOf } from '../world/messages/stallAnswers';
import { pageOf } from '../world/paging';
import { findStall } from '../world/stalls/stalls';
import { refuse } from '../world/refuse';
import { signedIn, type Answers } from './answer';

const record = ({ id, from, to, time, text, custom }: ChatMessage): ChatRecord => ({
  id,
  fromAccount: from,
  toAccount: to,
  sendTime: time,
  payload: [{ MsgContent: { Text: text } }],
  cloudCustomData: custom,
});

export const tencent_cloud: Answers<'tencent_cloud'> = {
  getConfigForAppId: () => ({ appid: 1400000001 }),
  getAccount: (_world, _params, caller) => ({ account: `u:${signedIn(caller).id}` }),
  getAccountSign: (world, _params, caller) => ({ sign: signatureOf(world, `u:${signedIn(caller).id}`) }),
  getAccountByShopID: (world, { shopID }) => {
    const stall = findStall(world, shopID) ?? refuse('档口不存在');
    return { account: `s:${stall.sid}` };
  },
  getChatRecords: (world, { fromAccount, toAccount, ...page }, caller) => {
    // The caller has to be one of the two sides, in either role: `u:7` may read what passed
    // between `u:7` and `s:3`, but not between `u:8` and `s:3`.
    const own = `u:${signedIn(caller).id}`;
    if (fromAccount !== own && toAccount !== own) refuse('没有权限查看该会话');
    return pageOf(messagesBetween(world, fromAccount, toAccount), page, record);
  },
  getWelcomeMsgs: (world, { shopID }) => ({ items: welcomesOf(world, shopID) }),
};
