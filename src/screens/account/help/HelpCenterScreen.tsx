import { createRef } from 'react';
import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { Screen } from '@/components/page/Screen';
import { BrowserPage } from '@/components/web/BrowserPage';
import type { WebPageHandle } from '@/platform/webview/types';
import { helpEntry } from './helpEntries';

type Props = ScreenProps<'ROUTES_HELP_CENTER'>;

/** A page of the platform's help, rules and agreements. */
export default class HelpCenterScreen extends SafeStateScreen<Props, { canGoBack: boolean }> {
  override state = { canGoBack: false };

  private entry = helpEntry(this.navigationParams.nav);
  private browser = createRef<WebPageHandle>();

  private goBack = (): void => this.browser.current?.goBack();

  override render() {
    const { title, url } = this.entry;
    return (
      <Screen headerTitle={title} onBack={this.state.canGoBack ? this.goBack : undefined} backKey="help">
        <BrowserPage
          ref={this.browser}
          url={url}
          title={title}
          onNavigate={({ canGoBack }) => this.setStateSafely({ canGoBack })}
        />
      </Screen>
    );
  }
}
