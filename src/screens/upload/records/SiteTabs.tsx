import { View } from 'react-native';
import { TabRow } from '@/components/tabs/TabRow';
import { TabSet } from '@/components/tabs/TabSet';
import * as Theme from '@/components/theme/Theme';
import type { Site } from '@/framework/api/records/site';
import { FilterButton } from '@/filters/bar/FilterButton';

interface Props {
  sites: readonly Site[];
  zdid?: number;
  isFiltered: boolean;
  onSelect: (zdid?: number) => void;
  onFilter: () => void;
}

/** The sites that the user uploads from, and a button to more filters. */
export const SiteTabs = ({ sites, zdid, isFiltered, onSelect, onFilter }: Props) => {
  const active = sites.findIndex((site) => site.zdid === zdid) + 1;
  return (
    <View style={styles.row}>
      <TabSet
        tabs={[{ key: '', label: '全部' }, ...sites.map((site) => ({ key: site.zdid, label: site.zd_name }))]}
        index={active}
      >
        <TabRow
          fades
          onPress={(index) => onSelect(sites[index - 1]?.zdid)}
          itemTextStyle={styles.name}
          itemActiveTextStyle={styles.activeName}
          activeBarStyle={styles.underline}
          activeBarWrapperStyle={styles.underlinePlace}
        />
      </TabSet>
      <View style={styles.divider} />
      <FilterButton isHighlight={isFiltered} onPress={onFilter} />
    </View>
  );
};

const styles = Theme.createStyle({
  row: { flexDirection: 'row', alignItems: 'center', height: 40, backgroundColor: Theme.color_background },
  divider: { width: 1, height: 28, backgroundColor: Theme.color_gray },
  name: { fontSize: 14, lineHeight: 20, color: Theme.color_base },
  activeName: { fontWeight: Theme.text_weight_medium, color: Theme.color_theme_darker },
  underline: { width: 28, backgroundColor: Theme.color_theme_darker },
  underlinePlace: { bottom: 0 },
});
