import { createRef } from 'react';
import { SafeStateScreen, type NavigationScreenProps } from '../../components/base/SafeStateScreen';
import { Screen } from '../../components/page/Screen';
import { BrowserPage } from '../../components/web/BrowserPage';
import { buildConfig, buildEnv } from '../../framework/config/buildConfig';
import { Navigator } from '../../framework/navigation/Navigator';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { Store } from '../../framework/store/Store';
import type { ShownPage, WebPageHandle } from '../../platform/webview';
import { formatStrToJson } from '../../utils/common/formatStrToJson';
import { handleWebviewUrl, openInsteadOfBrowser } from '../../utils/links/handler';
import { isTavoNewsUrl, isTavoUrl } from '../../utils/links/platformSites';
import { setWebviewEnvTag } from '../../utils/user/cookies';
import { belowStatusBar } from './belowStatusBar';
import { pageTitle } from './pageTitle';
import { platformScript } from './pageScripts';

type Props = NavigationScreenProps<{ url?: string; title?: string }>;

interface State {
  title: string;
  isShown: boolean;
}

/** What a page of the platform says to the app. */
interface WebviewMessage {
  type: 'redirect' | 'destroyed';
  url?: string;
}

const BACK = 'voskWebview';

/** The browser for the platform's pages. Links to what the app shows itself leave it for the app's own screens. */
export default class VoskWebviewScreen extends SafeStateScreen<Props, State> {
  private url = this.navigationParams.url ?? '';
  private isTavoUrl = isTavoUrl(this.url);
  private userAgent = `${Store.get(STATEKEYS.WEBVIEW_USER_AGENT) || ''} tavovosk; TavoAppVersion/${buildConfig.version}`;
  private page = createRef<WebPageHandle>();
  private canGoBack = false;
  private isDetailPage = false;
  private hasPage = false;

  override state: State = { title: pageTitle(this.navigationParams.title), isShown: false };

  override componentDidMount(): void {
    void setWebviewEnvTag(buildEnv.env === 'release' ? 'pre' : buildEnv.env);
    Navigator.addBackHandler(BACK, this.goBack);
  }

  override componentWillUnmount(): void {
    this.setUnmount();
    Navigator.deleteBackHandler(BACK);
  }

  /** Also runs for screens that lie above this one: those just close. */
  private goBack = (): void => {
    if (this.canGoBack && this.props.navigation?.isFocused()) this.page.current?.goBack();
    else Navigator.back();
  };

  private openInApp = (url: string): boolean => {
    this.isDetailPage ||= url.includes('details.html');
    return this.hasPage ? handleWebviewUrl(url, this.isDetailPage) : openInsteadOfBrowser(url);
  };

  private follow = (page: ShownPage): void => {
    this.canGoBack = page.canGoBack;
    this.setStateSafely({ title: pageTitle(this.navigationParams.title, page) });
  };

  private show = (): void => {
    this.hasPage = true;
    this.setStateSafely({ isShown: true });
  };

  private hear = (text: string, from: string): void => {
    if (!text || !this.isTavoUrl || !isTavoUrl(from)) return;
    const { type, url } = formatStrToJson<WebviewMessage>(text);
    if (type === 'redirect' && url) handleWebviewUrl(url, this.isDetailPage);
    if (type === 'destroyed' && this.props.navigation?.isFocused()) Navigator.back();
  };

  override render() {
    const { title, isShown } = this.state;
    // News pages have a header of their own, once they are there.
    const hasHeader = !(isShown && isTavoNewsUrl(this.url));
    return (
      <Screen
        headerTitle={hasHeader ? title : undefined}
        headerProps={{ stopNavigateBack: true, onBackPress: this.goBack }}
        style={!hasHeader && belowStatusBar}
      >
        <BrowserPage
          ref={this.page}
          url={this.url}
          title={title}
          isCovered={this.isTavoUrl}
          userAgent={this.userAgent}
          script={this.isTavoUrl ? platformScript : undefined}
          takesOver={this.openInApp}
          onMove={this.follow}
          onMessage={this.hear}
          onShown={this.show}
          onFail={() => this.setStateSafely({ isShown: false })}
        />
      </Screen>
    );
  }
}
