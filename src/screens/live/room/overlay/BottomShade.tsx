import type { ReactNode } from 'react';
import { ImageBackground } from 'react-native';
import * as Theme from '../../../../components/theme/Theme';
import bottom_vignette from '../../../../components/vosk-img/bottom_vignette.png';

/** A dark gradient that keeps the room's controls readable over any picture. */
export const BottomShade = ({ children }: { children: ReactNode }) => (
  <ImageBackground source={bottom_vignette} resizeMode="stretch" imageStyle={styles.shade} style={styles.bar}>
    {children}
  </ImageBackground>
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
  shade: { width: 'auto', height: 'auto' },
});
