import { Linking } from 'react-native';
import { SafeStateScreen, type ScreenProps } from '../../components/base/SafeStateScreen';
import { Navigator } from '../../framework/navigation/Navigator';
import { BrowsedPage } from './parts/BrowsedPage';

type Props = ScreenProps<'ROUTES_LINK_QQ_WEBVIEW'>;

const QQ_CHAT = 'mqq://im/chat?chat_type=wpa&version=1&src_type=web&uin=';

/** Time for QQ to come up over the app. */
const HAND_OVER = 3000;

/** The page that hands a chat over to the QQ app. Where QQ is there, it leaves by itself. */
export default class LinkQQWebviewScreen extends SafeStateScreen<Props> {
  private closing?: ReturnType<typeof setTimeout>;

  override componentWillUnmount(): void {
    this.setUnmount();
    clearTimeout(this.closing);
  }

  private closeAfterHandOver = async (): Promise<void> => {
    const hasQQ = await Linking.canOpenURL(QQ_CHAT).catch(() => false);
    if (!hasQQ || this.closing || this.unmount) return;
    this.closing = setTimeout(() => {
      if (this.props.navigation?.isFocused()) Navigator.back();
    }, HAND_OVER);
  };

  override render() {
    return <BrowsedPage url={this.navigationParams.url} onNavigate={() => void this.closeAfterHandOver()} />;
  }
}
