import { Text } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';

/** Shown at the end of a list whose next page couldn't be loaded. */
export const LoadMoreFailed = ({ onRetry }: { onRetry: () => void }) => (
  <PressArea onPress={onRetry} style={styles.row}>
    <Text style={Theme.commonStyles.font_tip_sm_darker}>没有加载出来，</Text>
    <Text style={styles.retry}>点击重试</Text>
  </PressArea>
);

const styles = Theme.createStyle({
  row: { width: '100%', height: 56, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  retry: { ...Theme.commonStyles.font_tip_sm_darker, fontWeight: '600', color: Theme.color_system_btn },
});
