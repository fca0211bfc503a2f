import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { Toast } from '@/components/overlay/Toast';
import { LoadingScreen } from '@/components/page/LoadingScreen';
import { Screen } from '@/components/page/Screen';
import { BrowserPage } from '@/components/web/BrowserPage';
import { isTrustedOrigin } from '@/utils/links/platformSites';
import { shareUserToken } from '@/utils/user/cookies';
import { reloadUser } from './reloadUser';
import { isVipSite, errorInUrl } from './wangwangPage';

type Props = ScreenProps<'ROUTES_CONNECT_ACCOUNT_WEBVIEW'>;

interface State {
  /** The cookie is set by which the page knows the user. */
  isReady: boolean;
}

const TITLE = '绑定旺旺';

const REPORT_SUBMIT = `document.addEventListener('click', function (event) {
  if (event.target.closest('.button-submit')) window.ReactNativeWebView.postMessage('正在授权');
}, true); true;`;

/** The platform's page that links a Wangwang account. */
export default class ConnectAccountWebViewScreen extends SafeStateScreen<Props, State> {
  override state: State = { isReady: false };

  private isLinked = false;

  override componentDidMount(): void {
    void shareUserToken(true).then(() => this.setStateSafely({ isReady: true }));
  }

  override componentWillUnmount(): void {
    this.setUnmount();
    Toast.hide();
  }

  /** The page ends by opening the VIP site, which isn't shown. */
  private finishOnVipSite = (url: string): boolean => {
    if (!isVipSite(url)) return false;
    if (!this.isLinked) void this.finish();
    this.isLinked = true;
    return true;
  };

  private finish = async (): Promise<void> => {
    Toast.hide();
    await shareUserToken(false);
    this.page.back();
    try {
      await reloadUser();
    } catch {
      return Toast.fail('更新用户信息失败');
    }
    await this.navigationParams.onSuccess?.();
    return undefined;
  };

  private showErrorInUrl = (url: string): void => {
    Toast.hide();
    const error = errorInUrl(url);
    if (error) Toast.fail(error);
  };

  private onMessage = (text: string, from: string): void => {
    if (text && isTrustedOrigin(from)) Toast.loading(text, 15);
  };

  override render() {
    const { uri = '' } = this.navigationParams;
    return (
      <Screen headerTitle={TITLE}>
        {this.state.isReady ? (
          <BrowserPage
            url={uri}
            title={TITLE}
            script={REPORT_SUBMIT}
            intercept={this.finishOnVipSite}
            onNavigate={({ url }) => this.showErrorInUrl(url)}
            onMessage={this.onMessage}
          />
        ) : (
          <LoadingScreen type="screen" />
        )}
      </Screen>
    );
  }
}
