import { changeChat } from '../../../utils/im/chatCaptions';
import { setConversationMsgRead } from '../../../utils/im/conversations';

/** Tells the service, and takes the count from every badge at once. */
export const markRead = (conversationID: string): void => {
  changeChat(conversationID, (caption) => [{ ...caption, unread_count: 0 }]);
  setConversationMsgRead(conversationID).catch((error: unknown) => console.log('会话未标为已读', error));
};
