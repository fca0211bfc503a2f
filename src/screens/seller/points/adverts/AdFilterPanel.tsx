import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { Chip } from '@/components/form/Chip';
import * as Theme from '@/components/theme/Theme';
import type { DropdownProps } from '@/filters/FilterPanel';
import { select, selectedIn } from '@/filters/state/filterMap';
import { holds } from '@/filters/state/items';
import { DrawerFoot } from '@/parts/drawer/DrawerFoot';

/** A single-choice filter that is applied with the confirm button. */
export const AdFilterPanel = ({ panel, filters, onSelectChanged }: DropdownProps) => {
  const [marked, setMarked] = useState(selectedIn(filters, panel));
  return (
    <View style={styles.panel}>
      <ScrollView contentContainerStyle={styles.chips}>
        {panel.items.map((item) => (
          <Chip
            key={item.name}
            name={item.name}
            isChosen={holds(marked, item)}
            onPress={() => setMarked([item])}
            style={styles.chip}
          />
        ))}
      </ScrollView>
      <DrawerFoot
        onReset={() => onSelectChanged(select(filters, panel, []))}
        onConfirm={() => onSelectChanged(select(filters, panel, marked))}
      />
    </View>
  );
};

const styles = Theme.createStyle({
  panel: { height: Theme.SCREEN_HEIGHT * 0.6, backgroundColor: Theme.color_background },
  chips: { flexDirection: 'row', flexWrap: 'wrap', paddingTop: 16, paddingHorizontal: 12 },
  chip: { marginHorizontal: 4, marginBottom: 12 },
});
