import { View } from 'react-native';
import * as Theme from '../theme/Theme';

const styles = Theme.createStyle({
  narrow: {
    width: 4,
    height: 4,
    borderRadius: 2,
    marginHorizontal: 2,
    backgroundColor: Theme.alpha(Theme.color_base, 0.5),
  },
  narrowActive: { width: 12, height: 4, borderRadius: 2, marginHorizontal: 2, backgroundColor: Theme.color_theme },
  wide: {
    width: 14,
    height: 4,
    borderRadius: 3,
    marginHorizontal: 2,
    marginTop: 3,
    backgroundColor: Theme.alpha(Theme.color_background, 0.5),
  },
  wideActive: { backgroundColor: Theme.color_theme },
});

/** The dots for the current and the other pages of a picture swiper. */
export const SwiperDotV2 = {
  common: <View style={styles.narrow} />,
  active: <View style={styles.narrowActive} />,
};

export const SwiperDot = {
  common: <View style={styles.wide} />,
  active: <View style={[styles.wide, styles.wideActive]} />,
};
