import { updateChatCaption } from '@/utils/im/chatCaptions';
import { waitForChat } from '@/utils/im/chatConnection';
import { setConversationMsgRead } from '@/utils/im/conversations';

/** Clears the unread count at once, and on the chat service as soon as it is connected. */
export const markRead = async (conversationID: string): Promise<void> => {
  updateChatCaption(conversationID, (caption) => [{ ...caption, unread_count: 0 }]);
  try {
    await waitForChat();
    await setConversationMsgRead(conversationID);
  } catch (error) {
    console.log('会话未标为已读', error);
  }
};
