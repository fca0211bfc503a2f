import { Image, Text, View } from 'react-native';
import { PressArea } from '../form/PressArea';
import * as Theme from '../theme/Theme';
import error_icon from '../vosk-img/error_icon.png';

/** Shown instead of a video that has failed. */
export const VideoFailed = ({ onRetry }: { onRetry: () => void }) => (
  <View style={styles.box} pointerEvents="box-none">
    <Image source={error_icon} style={styles.icon} />
    <Text role="alert" style={styles.text}>
      加载失败
    </Text>
    <PressArea onPress={onRetry} style={styles.retry}>
      <Text style={styles.retryText}>重新加载</Text>
    </PressArea>
  </View>
);

const styles = Theme.createStyle({
  box: { ...Theme.absoluteFillObject, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 32, height: 32 },
  text: { marginTop: 8, fontSize: 14, color: Theme.color_background },
  retry: { minWidth: 88, height: 44, alignItems: 'center', justifyContent: 'center' },
  retryText: { fontSize: 14, fontWeight: '600', color: Theme.color_background, textDecorationLine: 'underline' },
});
