import { createRef } from 'react';
import { SafeStateScreen, type ScreenProps } from '../../../components/base/SafeStateScreen';
import { Screen } from '../../../components/page/Screen';
import { BrowserPage } from '../../../components/web/BrowserPage';
import { Navigator } from '../../../framework/navigation/Navigator';
import type { ShownPage, WebPageHandle } from '../../../platform/webview/types';
import { helpEntry } from './helpEntries';

type Props = ScreenProps<'ROUTES_HELP_CENTER'>;

const BACK = 'help';

/** A page of the platform's help, rules and agreements. */
export default class HelpCenterScreen extends SafeStateScreen<Props> {
  private entry = helpEntry(this.navigationParams.nav);
  private browser = createRef<WebPageHandle>();
  private canGoBack = false;

  override componentDidMount(): void {
    Navigator.addBackHandler(BACK, this.goBack);
  }

  override componentWillUnmount(): void {
    this.setUnmount();
    Navigator.deleteBackHandler(BACK);
  }

  /** Also called for screens above this one: those just close. */
  private goBack = (): void => {
    if (this.canGoBack && this.props.navigation?.isFocused()) this.browser.current?.goBack();
    else Navigator.back();
  };

  private onNavigate = ({ canGoBack }: ShownPage): void => {
    this.canGoBack = canGoBack;
    // Swiping back would close the screen, so it works only on the first page.
    this.props.navigation?.setOptions({ gestureEnabled: canGoBack ? false : undefined });
  };

  override render() {
    const { title, url } = this.entry;
    return (
      <Screen headerTitle={title} headerProps={{ stopNavigateBack: true, onBackPress: this.goBack }}>
        <BrowserPage ref={this.browser} url={url} title={title} onNavigate={this.onNavigate} />
      </Screen>
    );
  }
}
