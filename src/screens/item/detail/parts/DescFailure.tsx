import { Text, View } from 'react-native';
import { PlaceholderButton } from '@/components/page/Placeholder';
import * as Theme from '@/components/theme/Theme';

export const DescFailure = ({ onReload }: { onReload: () => unknown }) => (
  <View style={styles.block}>
    <Text style={Theme.commonStyles.desc_title_gray}>获取图文详情失败</Text>
    <PlaceholderButton onPress={onReload}>重新加载</PlaceholderButton>
  </View>
);

const styles = Theme.createStyle({
  block: { alignItems: 'center', paddingVertical: 24, backgroundColor: Theme.color_background },
});
