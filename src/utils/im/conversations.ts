import type { ChatCustomData } from '@/framework/api/records/chat';
import { withTimeout } from '@/platform/chat/withTimeout';
import { toastFailure } from '../common/toastFailure';
import { getAccountByShopID } from './chatAccounts';
import { getConversationListWithShopInfo, type StallConversation } from './chatCaptions';
import { getChatManager } from './chatConnection';

/** The user's chats with their stalls. */
export const getChatConversationList = async (ids?: string[]): Promise<StallConversation[]> =>
  getConversationListWithShopInfo(await (await getChatManager()).getConversationList(ids));

export const setConversationMsgRead = async (conversationID: string): Promise<void> =>
  (await getChatManager()).setMessageRead(conversationID);

export const deleteConversation = async (conversationID: string): Promise<void> =>
  (await getChatManager()).deleteConversation(conversationID);

/** Opens a chat with a stall, and sends it the goods that the question is about. Shows its own errors. */
export const createConversation = async (
  sid: number,
  preview: Omit<ChatCustomData, 'type'>,
): Promise<{ conversationID: string; account: string } | undefined> => {
  try {
    const [chat, { account }] = await Promise.all([getChatManager(), getAccountByShopID(sid)]);
    const cloudCustomData = JSON.stringify({ type: 'preview', ...preview });
    const { conversationID } = await withTimeout(chat.sendMessage({ to: account, text: '/', cloudCustomData }));
    return { conversationID, account };
  } catch (error) {
    toastFailure(error, '联系档口失败');
    return undefined;
  }
};
