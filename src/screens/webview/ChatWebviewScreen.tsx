import { createRef } from 'react';
import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import { BrowserPage } from '@/components/web/BrowserPage';
import { Navigator } from '@/framework/navigation/Navigator';
import type { WebPageHandle } from '@/platform/webview';
import { handleWebviewUrl } from '@/utils/links/handler';
import { isTrustedOrigin } from '@/utils/links/platformSites';
import { readPageMessage } from './pageMessages';
import { chatScript } from './pageScripts';

type Props = ScreenProps<'ROUTES_CHAT_WEBVIEW'>;

/** The customer service's chat. Goods and stalls that it names open in the app, above the chat. */
export default class ChatWebviewScreen extends SafeStateScreen<Props> {
  private browser = createRef<WebPageHandle>();
  private canGoBack = false;

  private goBack = (): void => {
    if (this.canGoBack) this.browser.current?.goBack();
    else Navigator.back();
  };

  private onMessage = (text: string, from: string): void => {
    if (!isTrustedOrigin(from)) return;
    const { type, url } = readPageMessage(text);
    if (type === 'redirect') handleWebviewUrl(url, true);
  };

  override render() {
    const { url = '', title = 'Tavo客服' } = this.navigationParams;
    return (
      <Screen
        headerTitle={title}
        headerProps={{ stopNavigateBack: true, onBackPress: this.goBack }}
        // On iOS the page itself adapts to the keyboard.
        behavior={Theme.isIOS ? 'auto' : 'height'}
        keyboardVerticalOffset={30}
      >
        <BrowserPage
          ref={this.browser}
          url={url}
          title={title}
          script={chatScript}
          onMessage={this.onMessage}
          onNavigate={({ canGoBack }) => void (this.canGoBack = canGoBack)}
        />
      </Screen>
    );
  }
}
