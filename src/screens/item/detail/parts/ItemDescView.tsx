import { memo } from 'react';
import { Text, View } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import type { ItemSpec } from '../GoodsPage';
import { DescPage } from './description/DescPage';

interface Props {
  itemSpecList?: readonly ItemSpec[];
  itemDescFull?: string;
  tabBarIndex: number;
}

const Specs = ({ specs }: { specs: readonly ItemSpec[] }) =>
  specs.map(({ attr_name, attr_value }) => (
    <View key={attr_name} style={styles.spec}>
      <Text style={styles.name}>{attr_name}：</Text>
      <Text style={styles.value}>{attr_value}</Text>
    </View>
  ));

/** The stall's description, or the goods' parameters. */
export const ItemDescView = memo(function ItemDescView({ itemSpecList, itemDescFull, tabBarIndex }: Props) {
  return (
    <View style={styles.box}>
      {tabBarIndex !== 0 && itemSpecList && <Specs specs={itemSpecList} />}
      {tabBarIndex === 0 && itemDescFull && <DescPage html={itemDescFull} />}
      {tabBarIndex === 0 && itemDescFull === '' && <Text style={styles.none}>档口没有写图片详情</Text>}
    </View>
  );
});

const styles = Theme.createStyle({
  box: { width: Theme.SCREEN_WIDTH, minHeight: 50, backgroundColor: Theme.color_background },
  none: { ...Theme.commonStyles.font_brief, paddingVertical: 24, textAlign: 'center' },
  spec: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingVertical: 8,
    paddingRight: 16,
    ...Theme.borderStyle.border_bottom_shallow,
  },
  name: { ...Theme.commonStyles.desc_title_gray, width: 100, marginRight: 16, textAlign: 'right' },
  value: { ...Theme.commonStyles.list_title, flex: 1 },
});
