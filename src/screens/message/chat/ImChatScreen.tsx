import type { ScreenProps } from '@/components/base/SafeStateScreen';
import { ChatPage } from './ChatPage';

/** Remounts the chat when the screen is opened again for another stall or other goods. */
export default function ImChatScreen(props: ScreenProps<'ROUTES_IM_CHAT'>) {
  const { toIMUserId, shopInfo, goodsInfo } = props.route?.params ?? {};
  // The stall's record may not be known yet.
  return <ChatPage key={`${toIMUserId || shopInfo?.sid}_${goodsInfo?.gid}`} {...props} />;
}
