import { Text, type StyleProp, type TextStyle } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import type { GoodsSkuRecord } from '../routes';

interface Props {
  sku: Pick<GoodsSkuRecord, 'color' | 'size'>;
  numberOfLines?: number;
  style?: StyleProp<TextStyle>;
}

export const SkuName = ({ sku: { color, size }, numberOfLines, style }: Props) => (
  <Text numberOfLines={numberOfLines} style={[styles.name, style]}>
    {color}
    <Text style={styles.bar}>{'\u2002|\u2002'}</Text>
    {size}
  </Text>
);

const styles = Theme.createStyle({
  name: { flex: 1, marginRight: 12, fontSize: 14, lineHeight: 20, color: Theme.color_theme_darker },
  bar: { fontWeight: '400', color: Theme.color_default_font },
});
