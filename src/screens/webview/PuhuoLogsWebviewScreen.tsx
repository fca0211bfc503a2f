import { SafeStateScreen, type NavigationScreenProps } from '../../components/base/SafeStateScreen';
import { Screen } from '../../components/page/Screen';
import { BrowserPage } from '../../components/web/BrowserPage';
import { Navigator } from '../../framework/navigation/Navigator';
import { mayTell } from '../../utils/links/platformSites';
import { belowStatusBar } from './belowStatusBar';
import { uploadLogScript } from './pageScripts';
import { readToolReport } from './toolMessages';

type Props = NavigationScreenProps<{ url?: string; title?: string }>;

const NAME = '上传记录';

/** What 超级店长 has uploaded. */
export default class PuhuoLogsWebviewScreen extends SafeStateScreen<Props, { isShown: boolean }> {
  override state = { isShown: false };

  private hear = (text: string, from: string): void => {
    const isHeard = mayTell(from, this.navigationParams.url ?? '');
    if (isHeard && readToolReport(text).lifecycle === 'destroyed') Navigator.back();
  };

  override render() {
    const { url = '', title } = this.navigationParams;
    // The partner's page has a header of its own, once it is there.
    const hasHeader = Boolean(title) || !this.state.isShown;
    return (
      <Screen headerTitle={hasHeader ? title || NAME : undefined} style={!hasHeader && belowStatusBar}>
        <BrowserPage
          url={url}
          title={title || NAME}
          script={uploadLogScript}
          onMessage={this.hear}
          onShown={() => this.setStateSafely({ isShown: true })}
          onFail={() => this.setStateSafely({ isShown: false })}
        />
      </Screen>
    );
  }
}
