import type { ChatStall } from '@/framework/api/records/chat';
import type { ParamsOf } from '@/framework/navigation/ScreenParams';
import { getAccount, getAccountByShopID, getAccountSync } from '@/utils/im/chatAccounts';
import { findStall } from '@/utils/im/chatCaptions';
import { renewChatLogin } from '@/utils/im/chatLogin';

export interface ChatAccounts {
  own: string;
  peer: string;
  conversationID: string;
  stall: ChatStall;
}

const findPeer = async ({ toIMUserId, conversation, shopInfo }: ParamsOf<'ROUTES_IM_CHAT'>): Promise<string> => {
  const known = toIMUserId || conversation?.userProfile?.userID;
  return known || (await getAccountByShopID(shopInfo?.sid ?? 0)).account;
};

/** The two accounts of a chat. Those missing in the screen's parameters are fetched. */
export const findAccounts = async (
  params: ParamsOf<'ROUTES_IM_CHAT'>,
  isVisible: () => boolean,
): Promise<ChatAccounts> => {
  void renewChatLogin(isVisible);
  const [own, peer] = await Promise.all([getAccountSync() ?? getAccount(), findPeer(params)]);
  const { shopInfo, conversation } = params;
  return {
    own: own.account,
    peer,
    // One-to-one chats are named after the other account.
    conversationID: conversation?.conversationID ?? `C2C${peer}`,
    stall: shopInfo?.shop_name ? shopInfo : { ...shopInfo, ...(await findStall(peer)) },
  };
};
