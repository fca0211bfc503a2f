import { ImageBackground, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import LiveIcon from '@/components/lottie/LiveIcon.json';
import * as Theme from '@/components/theme/Theme';
import bg_live_icon from '@/components/vosk-img/bg_live_icon.png';
import { LiveMotion } from './LiveMotion';

/** The badge of a room that is live. */
export const OnliveIcon = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <ImageBackground source={bg_live_icon} resizeMode="stretch" style={[styles.badge, style]}>
    <View style={styles.icon}>
      <LiveMotion source={LiveIcon} style={styles.icon} />
    </View>
    <Text numberOfLines={1} style={styles.text}>
      直播中
    </Text>
  </ImageBackground>
);

const styles = Theme.createStyle({
  badge: { width: 56, height: 18, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  icon: { width: 16, height: 16 },
  text: { fontSize: 10, lineHeight: 14, fontWeight: '600', color: Theme.color_background },
});
