import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { ChannelPage } from './channels/ChannelPage';
import { kidswearChannel } from './channels/channels';

export default class SearchKidswearScreen extends SafeStateScreen<ScreenProps<'ROUTES_SEARCH_KIDSWEAR'>> {
  override render() {
    return <ChannelPage channel={kidswearChannel} keyword={this.navigationParams.keyword} />;
  }
}
