import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { ChannelPage } from './channels/ChannelPage';
import { homewareChannel } from './channels/channels';

export default class SearchHomewareScreen extends SafeStateScreen<ScreenProps<'ROUTES_SEARCH_HOMEWARE'>> {
  override render() {
    return <ChannelPage channel={homewareChannel} keyword={this.navigationParams.keyword} />;
  }
}
