import { ActivityIndicator, Text, View } from 'react-native';
import TusouAreaBox from '@/components/lottie/TusouAreaBox.json';
import * as Theme from '@/components/theme/Theme';
import { Lottie } from '@/platform/lottie';

/** Shown in place of the region strip and the buttons until the first answer. */
export const Searching = () => (
  <View accessible role="progressbar" aria-label="正在图搜" style={styles.box}>
    <Lottie
      source={TusouAreaBox}
      isLooping
      isPlaying
      placeholder={<ActivityIndicator color={Theme.color_background} />}
      style={styles.animation}
    />
    <Text style={styles.text}>正在图搜...</Text>
  </View>
);

const styles = Theme.createStyle({
  box: { height: 133, alignItems: 'center', justifyContent: 'center' },
  animation: { width: 80, height: 40 },
  text: { marginTop: 8, fontSize: 14, lineHeight: 20, color: Theme.color_background },
});
