import { useEffect, useMemo, useState } from 'react';
import { View } from 'react-native';
import { AutoHeightSwiper } from '../../../components/swiper/AutoHeightSwiper';
import * as Theme from '../../../components/theme/Theme';
import type { Advert } from '../../../framework/api/records/advert';
import { getMobileAdvert } from '../../../utils/advert/getMobileAdvert';
import { onAdPress } from '../../../utils/advert/onAdPress';
import { UserCountsRow } from './UserCountsRow';
import { UserOrderShortcuts } from './UserOrderShortcuts';
import { UserToolsGrid } from './UserToolsGrid';

const placement = { title: 'user.banner', site_id: '0', pageSize: 999 } as const;
const quietly = { isThrowError: false, isShowError: false };

const useAdverts = () => {
  const [adverts, setAdverts] = useState<readonly Advert[]>([]);
  useEffect(() => {
    let isOpen = true;
    void getMobileAdvert(placement, quietly).then((answer) => isOpen && setAdverts(answer?.items ?? []));
    return () => void (isOpen = false);
  }, []);
  const images = useMemo(() => adverts.map(({ resource_url }) => resource_url), [adverts]);
  return { adverts, images };
};

/** What the user tab shows to a buyer, and to a guest. */
export const UserBuyerPanel = () => {
  const { adverts, images } = useAdverts();
  return (
    <View>
      <UserCountsRow />
      <AutoHeightSwiper
        images={images}
        dot={false}
        label="活动"
        onPress={(index) => onAdPress(adverts[index] ?? {})}
        style={styles.adverts}
      />
      <UserOrderShortcuts />
      <UserToolsGrid />
    </View>
  );
};

const styles = Theme.createStyle({
  adverts: { marginHorizontal: 8, borderRadius: 12 },
});
