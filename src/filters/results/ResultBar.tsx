import { View } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import { DropDownMenu } from '../bar/DropDownMenu';
import type { FilterMap } from '../FilterPanel';
import type { Panels } from './ResultKind';

export interface ResultBarProps {
  panels?: Panels;
  filters: FilterMap;
  onChoose: (filters: FilterMap) => unknown;
}

/** Filters and orders the list below. Its height stays the same while the panels load. */
export const ResultBar = ({ panels, filters, onChoose }: ResultBarProps) => (
  <View style={styles.bar}>
    {panels && (
      <DropDownMenu mainPanels={panels.main} otherPanels={panels.others} filters={filters} onSelectChanged={onChoose} />
    )}
  </View>
);

const styles = Theme.createStyle({
  bar: { ...Theme.borderStyle.border_bottom_shallow, height: 40.5, backgroundColor: Theme.color_background },
});
