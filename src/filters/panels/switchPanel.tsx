import { ToggleRow } from '@/components/form/ToggleRow';
import * as Theme from '@/components/theme/Theme';
import type { FilterItem, FilterPanel, SectionProps } from '../FilterPanel';
import { checkIsSelect } from '../state/items';

const SwitchSection = ({ item, panel, filters, style, onSelectChanged }: SectionProps & { item: FilterItem }) => (
  <ToggleRow
    title={panel.panelName ?? ''}
    isOn={checkIsSelect(filters, item)}
    onChange={(isOn) => onSelectChanged(item, isOn)}
    style={[styles.row, style]}
    titleStyle={styles.title}
  />
);

/** A panel with one choice, which is on or off. */
export const switchPanel = (key: string, panelName: string, item: FilterItem): FilterPanel => ({
  key,
  panelName,
  items: [item],
  customPanelContent: (props) => <SwitchSection item={item} {...props} />,
});

const styles = Theme.createStyle({
  row: {
    height: 48,
    marginBottom: 8,
    paddingHorizontal: 12,
    backgroundColor: Theme.color_background,
  },
  title: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: Theme.color_assist },
});
