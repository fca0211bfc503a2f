import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';

interface Props<Sort extends string> {
  orders: readonly { name: string; sort: Sort }[];
  chosen: Sort;
  onChange: (sort: Sort) => unknown;
}

/** The bar above a list of stalls or factories for sorting it. */
export const OrderBar = <Sort extends string>({ orders, chosen, onChange }: Props<Sort>) => (
  <View role="tablist" style={styles.bar}>
    {orders.map(({ name, sort }) => (
      <PressArea
        key={sort}
        role="tab"
        aria-selected={sort === chosen}
        onPress={() => onChange(sort)}
        style={styles.tab}
      >
        <Text numberOfLines={1} style={[styles.name, sort === chosen && styles.active]}>
          {name}
        </Text>
      </PressArea>
    ))}
  </View>
);

const styles = Theme.createStyle({
  bar: {
    flexGrow: 1,
    flexShrink: 1,
    height: 40,
    flexDirection: 'row',
    backgroundColor: Theme.color_background,
  },
  tab: { flex: 1, flexBasis: Theme.isEnlarged ? 'auto' : 0, alignItems: 'center', justifyContent: 'center' },
  name: { fontSize: Theme.isEnlarged ? 12 : 14, lineHeight: 20, color: Theme.color_base },
  active: { fontWeight: Theme.text_weight_medium, color: Theme.color_theme },
});
