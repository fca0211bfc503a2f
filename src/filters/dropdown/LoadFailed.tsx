import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';

/** Stands where choices would be. */
export const LoadFailed = ({ onRetry }: { onRetry: () => unknown }) => (
  <View style={styles.box}>
    <Text style={Theme.commonStyles.font_tip_sm}>筛选项加载失败</Text>
    <PressArea onPress={onRetry} style={styles.retry}>
      <Text style={styles.retryText}>重新加载</Text>
    </PressArea>
  </View>
);

const styles = Theme.createStyle({
  box: {
    flex: 1,
    minHeight: 200,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.color_background,
  },
  retry: { height: 44, justifyContent: 'center', paddingHorizontal: 16 },
  retryText: { fontSize: 14, lineHeight: 20, color: Theme.color_hightlight },
});
