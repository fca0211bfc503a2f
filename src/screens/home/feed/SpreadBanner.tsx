import { View } from 'react-native';
import { ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';
import type { Advert } from '@/framework/api/records/advert';
import { openPage } from '@/utils/links/openPage';

/** One picture for visitors who aren't signed in. Its place stays free until the adverts are known. */
export const SpreadBanner = ({ data }: { data?: readonly Advert[] }) => {
  const advert = data?.[0];
  if (data && !advert) return null;
  return (
    <View style={styles.box}>
      {advert ? (
        <ImageExtra
          source={advert.resource_url}
          resizeMode="cover"
          label={advert.keywords || '活动'}
          onPress={advert.link ? () => openPage(advert.link, advert.keywords) : undefined}
          style={styles.picture}
        />
      ) : (
        <View style={[styles.picture, styles.waiting]} />
      )}
    </View>
  );
};

const BOX = 0.2 * Theme.SCREEN_WIDTH;

const styles = Theme.createStyle({
  box: {
    width: Theme.SCREEN_WIDTH,
    height: BOX,
    paddingTop: 6,
    paddingBottom: 3,
    paddingHorizontal: 8,
    backgroundColor: Theme.color_background,
  },
  picture: { width: Theme.SCREEN_WIDTH - 16, height: BOX - 9, borderRadius: 8, overflow: 'hidden' },
  waiting: { backgroundColor: Theme.companions.picture_ground },
});
