import { SafeStateScreen, type NavigationScreenProps } from '../../components/base/SafeStateScreen';
import { BrowsedPage } from './parts/BrowsedPage';

type Props = NavigationScreenProps<{ url?: string; title?: string }>;

/** A page to read, such as the privacy policy. */
export default class CommonWebviewScreen extends SafeStateScreen<Props> {
  override render() {
    return <BrowsedPage {...this.navigationParams} />;
  }
}
