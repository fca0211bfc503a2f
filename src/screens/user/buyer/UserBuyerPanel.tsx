import { memo } from 'react';
import { View } from 'react-native';
import { useMeasures } from '@/components/theme/Measures';
import * as Theme from '@/components/theme/Theme';
import { AdvertSwiper } from '@/parts/advert/AdvertSwiper';
import { cardBanner } from '@/parts/advert/cardBanner';
import { UserCountsRow } from './UserCountsRow';
import { UserOrderShortcuts } from './UserOrderShortcuts';
import { UserToolsGrid } from './UserToolsGrid';

/** What the user tab shows to a buyer, and to a guest. */
export const UserBuyerPanel = memo(function UserBuyerPanel() {
  useMeasures();
  return (
    <View>
      <UserCountsRow />
      <AdvertSwiper placement="user.banner" room={cardBanner} style={styles.adverts} />
      <UserOrderShortcuts />
      <UserToolsGrid />
    </View>
  );
});

const styles = Theme.createStyle({
  adverts: { marginHorizontal: 8, borderRadius: 12 },
});
