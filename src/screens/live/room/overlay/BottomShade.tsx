import type { ReactNode } from 'react';
import { Image, View } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import bottom_vignette from '@/components/vosk-img/bottom_vignette.png';

/** A dark gradient that keeps the room's controls readable over any picture. */
export const BottomShade = ({ children }: { children: ReactNode }) => (
  <View style={styles.bar}>
    {/* Two layers: one is too light for white text over white clothes. */}
    <Image source={bottom_vignette} resizeMode="stretch" style={styles.shade} />
    <Image source={bottom_vignette} resizeMode="stretch" style={styles.shade} />
    {children}
  </View>
);

const styles = Theme.createStyle({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 64 + Theme.BOTTOM_OFFSET,
    marginTop: 8,
    paddingLeft: 12,
    paddingRight: 8,
    paddingBottom: Theme.BOTTOM_OFFSET,
  },
  // Without a width and height it would have its file's size.
  shade: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, width: 'auto', height: 'auto' },
});
