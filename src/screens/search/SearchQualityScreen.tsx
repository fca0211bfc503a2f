import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { ChannelPage } from './channels/ChannelPage';
import { qualityChannel } from './channels/channels';

export default class SearchQualityScreen extends SafeStateScreen<ScreenProps<'ROUTES_SEARCH_QUALITY'>> {
  override render() {
    return <ChannelPage channel={qualityChannel} keyword={this.navigationParams.keyword} />;
  }
}
