import type { ScreenProps } from '../../../components/base/SafeStateScreen';
import { ChatPage } from './ChatPage';

/** Opened again for another stall or another goods, the screen begins anew. */
export default function ImChatScreen(props: ScreenProps<'ROUTES_IM_CHAT'>) {
  const { toIMUserId, shopInfo, goodsInfo } = props.route?.params ?? {};
  // The stall's record may not be known yet.
  return <ChatPage key={`${toIMUserId || shopInfo?.sid}_${goodsInfo?.gid}`} {...props} />;
}
