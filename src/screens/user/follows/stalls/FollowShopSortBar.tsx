import { Text, View } from 'react-native';
import { PressArea } from '../../../../components/form/PressArea';
import * as Theme from '../../../../components/theme/Theme';
import type { StallChoice } from './FollowedStalls';

interface Props {
  sort: StallChoice['sort'];
  onSortTabChange: (sort: NonNullable<StallChoice['sort']>) => unknown;
}

const tabs = [
  { sort: 'default', name: '综合' },
  { sort: 'daifa_desc', name: '代发量' },
  { sort: 'flagship_desc', name: '旗舰店' },
] as const;

/** Changes the order of the followed stalls. */
export const FollowShopSortBar = ({ sort: chosen = 'default', onSortTabChange }: Props) => (
  <View role="tablist" style={styles.bar}>
    {tabs.map(({ sort, name }) => (
      <PressArea
        key={sort}
        role="tab"
        aria-selected={sort === chosen}
        onPress={() => onSortTabChange(sort)}
        style={styles.tab}
      >
        <Text style={[styles.name, sort === chosen && styles.active]}>{name}</Text>
      </PressArea>
    ))}
  </View>
);

const styles = Theme.createStyle({
  bar: {
    ...Theme.borderStyle.border_bottom_shallow,
    height: 40,
    flexDirection: 'row',
    backgroundColor: Theme.color_background,
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  name: { fontSize: 14, lineHeight: 20, color: Theme.color_base },
  active: { fontWeight: Theme.text_weight_medium, color: Theme.color_theme },
});
