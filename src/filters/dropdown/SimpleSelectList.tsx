import { ScrollView, Text } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';
import type { DropdownProps } from '../FilterPanel';
import { select, selectedIn } from '../state/filterMap';
import { holds } from '../state/items';
import { LIST_HEIGHT } from './listHeight';

/** A list with one choice. Without one, the first row is chosen. */
export const SimpleSelectList = ({ panel, filters, style, onSelectChanged }: DropdownProps) => {
  const selected = selectedIn(filters, panel);
  const chosen = selected.length > 0 ? selected : panel.items.slice(0, 1);
  return (
    <ScrollView role="radiogroup" style={[styles.list, style]}>
      {panel.items.map((item) => {
        const isChosen = holds(chosen, item);
        return (
          <PressArea
            key={item.name}
            role="radio"
            aria-checked={isChosen}
            onPress={() => onSelectChanged(select(filters, panel, [item]))}
            style={styles.row}
          >
            <Text numberOfLines={1} style={[styles.name, isChosen && styles.chosen]}>
              {item.name}
            </Text>
          </PressArea>
        );
      })}
    </ScrollView>
  );
};

const styles = Theme.createStyle({
  list: { flexGrow: 0, maxHeight: LIST_HEIGHT, backgroundColor: Theme.color_background },
  row: {
    height: 48,
    justifyContent: 'center',
    marginLeft: 16,
    borderBottomWidth: 0.5,
    borderBottomColor: Theme.color_line,
  },
  name: { fontSize: 14, lineHeight: 20, color: Theme.color_base_ },
  chosen: { fontWeight: '700', color: Theme.color_theme },
});
