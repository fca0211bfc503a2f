import { Component } from 'react';
import { Measures } from '@/components/theme/Measures';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { isSignedIn } from '@/utils/user/isSignedIn';
import { isHomeCachedFor } from '../cachedHome';
import { ChannelMenu } from './ChannelMenu';
import { SpreadBanner } from './SpreadBanner';
import { TopBannerCarousel } from './TopBannerCarousel';

interface Props {
  zdid: number;
}

/** Above the goods of the feed: the banners of the site and its channels. */
@Store.pureRender()
@Store.connect(
  STATEKEYS.INDEX_TOP_BANNER,
  STATEKEYS.INDEX_SPREAD_BANNER,
  STATEKEYS.SITE_CURRENT_SITE,
  STATEKEYS.USER_INFO,
)
export class FeedHeader extends Component<Props> {
  static override contextType = Measures;

  override render() {
    const { zdid } = this.props;
    return (
      <>
        <TopBannerCarousel adverts={isHomeCachedFor(zdid) ? Store.get(STATEKEYS.INDEX_TOP_BANNER) : undefined} />
        <ChannelMenu site={Store.get(STATEKEYS.SITE_CURRENT_SITE)} />
        {!isSignedIn() && <SpreadBanner data={Store.get(STATEKEYS.INDEX_SPREAD_BANNER)} />}
      </>
    );
  }
}
