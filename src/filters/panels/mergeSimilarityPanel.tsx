import { Text, View } from 'react-native';
import { Toggle } from '../../components/form/Toggle';
import * as Theme from '../../components/theme/Theme';
import type { FilterItem, FilterPanel, SectionProps } from '../FilterPanel';
import { checkIsSelect } from '../state/items';

export const MergeSimilarityFilterType = { mergeSimilar: 'ml' } as const;

const ToggleSection = ({ panel, filters, style, onSelectChanged }: SectionProps) => {
  const [item] = panel.items as readonly FilterItem[];
  if (!item) return null;
  return (
    <View style={[styles.row, style]}>
      <Text style={styles.title}>{panel.panelName}</Text>
      <Toggle
        label={panel.panelName ?? ''}
        isOn={checkIsSelect(filters, item)}
        onChange={(isOn) => onSelectChanged(item, isOn)}
      />
    </View>
  );
};

/** One thing that is either wanted or not. */
export const togglePanel = (key: string, panelName: string, item: FilterItem): FilterPanel => ({
  key,
  panelName,
  items: [item],
  customPanelContent: (props) => <ToggleSection {...props} />,
});

/** Shows similar goods of one stall once. */
export const mergeSimilarityPanel = togglePanel('mergeSimilarityPanel', '合并同档相似款', {
  name: '合并同款',
  values: [{ type: MergeSimilarityFilterType.mergeSimilar, value: 1 }],
});

const styles = Theme.createStyle({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 48,
    marginBottom: 8,
    paddingHorizontal: 12,
    backgroundColor: Theme.color_background,
  },
  title: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: Theme.color_assist },
});
