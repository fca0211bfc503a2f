import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { BrowsedPage } from './parts/BrowsedPage';

type Props = ScreenProps<'ROUTES_COMMON_WEBVIEW'>;

/** A page to read, such as the privacy policy. */
export default class CommonWebviewScreen extends SafeStateScreen<Props> {
  override render() {
    return <BrowsedPage {...this.navigationParams} />;
  }
}
