import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { ChannelPage } from './channels/ChannelPage';
import { freeShippingChannel } from './channels/channels';

export default class SearchFreeShippingScreen extends SafeStateScreen<ScreenProps<'ROUTES_SEARCH_FREE_SHIPPING'>> {
  override render() {
    return <ChannelPage channel={freeShippingChannel} keyword={this.navigationParams.keyword} />;
  }
}
