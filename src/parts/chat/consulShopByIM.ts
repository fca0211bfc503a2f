import { Toast } from '../../components/overlay/Toast';
import type { ChatStall } from '../../framework/api/records/chat';
import type { GoodsDetail } from '../../framework/api/records/goods';
import { Navigator } from '../../framework/navigation/Navigator';
import { ROUTES } from '../../framework/navigation/routeNames';
import { waitForChat } from '../../utils/im/chatConnection';
import { chatLogin } from '../../utils/im/chatLogin';
import { createConversation } from '../../utils/im/conversations';
import { passLogin } from '../../utils/user/passLogin';

interface Consultation {
  shopInfo: ChatStall;
  /** What is asked about, where the buyer comes from a goods. */
  goodsInfo?: Partial<GoodsDetail>;
}

/** Signs in to the chat service, or tells why the buyer can't talk to anybody now. */
const enterChat = async (): Promise<boolean> => {
  const { isOk, msg } = await chatLogin();
  if (!isOk) Toast.info(`聊天账号登录失败，请重新登录试试${msg && `(${msg})`}`, 2);
  else if (!(await waitForChat())) Toast.info('聊天账号初始化失败，请关闭app进程后重新进入', 2);
  else return true;
  return false;
};

/** Opens the chat with a stall, which is told first which goods it is about. */
export const consulShopByIM = async ({ shopInfo, goodsInfo }: Consultation): Promise<void> => {
  const sid = String(shopInfo.sid ?? '');
  if (sid === '' || !(await passLogin())) return;
  await Navigator.checkTransition();
  Toast.loading('加载中');
  if (!(await enterChat())) return;
  const conversation = await createConversation(sid, {
    gid: String(goodsInfo?.gid ?? ''),
    sid,
    price: goodsInfo?.item_price_pifa,
    goodsNo: goodsInfo?.item_no,
    goodsImageUrl: goodsInfo?.item_pic_url,
    title: goodsInfo?.item_title,
    zdid: String(goodsInfo?.zdid ?? ''),
  });
  if (!conversation) return;
  Toast.hide();
  const { conversationID, account: toIMUserId } = conversation;
  Navigator.to(ROUTES.ROUTES_IM_CHAT, { conversation: { conversationID }, toIMUserId, goodsInfo, shopInfo });
};
