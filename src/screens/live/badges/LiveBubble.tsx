import { Image, View, type StyleProp, type ViewStyle } from 'react-native';
import Bubbles from '@/components/lottie/LiveBubble.json';
import * as Theme from '@/components/theme/Theme';
import icon_like from '@/components/vosk-img/icon_like.png';
import { LiveMotion } from './LiveMotion';

interface Props {
  hiddenIcon?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Hearts that rise from a room which is on air. It is no button: whatever lies beneath takes the press. */
export const LiveBubble = ({ hiddenIcon, style }: Props) => (
  <View aria-hidden pointerEvents="none" style={[styles.area, style]}>
    <LiveMotion source={Bubbles} style={styles.bubbles} />
    {!hiddenIcon && (
      <View style={styles.disc}>
        <Image source={icon_like} style={styles.heart} />
      </View>
    )}
  </View>
);

const styles = Theme.createStyle({
  area: { width: 80, height: 200 },
  bubbles: { position: 'absolute', right: -8, bottom: 0, width: 80, height: 200 },
  disc: {
    position: 'absolute',
    right: 8,
    bottom: 8,
    width: 26,
    height: 26,
    borderRadius: 13,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.color_background,
  },
  heart: { width: 16, height: 16 },
});
