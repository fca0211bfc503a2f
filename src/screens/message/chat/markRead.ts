import { updateChatCaption } from '../../../utils/im/chatCaptions';
import { waitForChat } from '../../../utils/im/chatConnection';
import { setConversationMsgRead } from '../../../utils/im/conversations';

/** Takes the count from every badge at once, and tells the service as soon as it listens. */
export const markRead = async (conversationID: string): Promise<void> => {
  updateChatCaption(conversationID, (caption) => [{ ...caption, unread_count: 0 }]);
  try {
    await waitForChat();
    await setConversationMsgRead(conversationID);
  } catch (error) {
    console.log('会话未标为已读', error);
  }
};
