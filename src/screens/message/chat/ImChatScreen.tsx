import type { ScreenProps } from '../../../components/base/SafeStateScreen';
import { ChatPage } from './ChatPage';

/** Opened again for another stall or another goods, the screen begins anew. */
export default function ImChatScreen(props: ScreenProps<'ROUTES_IM_CHAT'>) {
  const { shopInfo, goodsInfo } = props.route?.params ?? {};
  return <ChatPage key={`${shopInfo?.sid}_${goodsInfo?.gid}`} {...props} />;
}
