import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { isTrustedOrigin } from '@/utils/links/platformSites';
import { readToolReport } from './pageMessages';
import { uploadLogScript } from './pageScripts';
import { HeadedPage } from './parts/HeadedPage';

type Props = ScreenProps<'ROUTES_PUHUO_LOGS_WEBVIEW'>;

/** The upload log of 超级店长. */
export default class PuhuoLogsWebviewScreen extends SafeStateScreen<Props> {
  private onMessage = (text: string, from: string): void => {
    if (isTrustedOrigin(from) && readToolReport(text).lifecycle === 'destroyed') this.page.back();
  };

  override render() {
    const { url = '', title } = this.navigationParams;
    return (
      <HeadedPage
        url={url}
        title={title || '上传记录'}
        hasOwnHeader={!title}
        script={uploadLogScript}
        onMessage={this.onMessage}
      />
    );
  }
}
