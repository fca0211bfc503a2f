import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import type { DropdownProps } from '../FilterPanel';
import { ChoiceGrid } from '../parts/ChoiceGrid';
import { DrawerFoot } from '@/parts/drawer/DrawerFoot';
import { toggleItem, select } from '../state/filterMap';
import { checkIsSelect } from '../state/items';
import { LIST_HEIGHT } from './listHeight';

/** Several choices, which count once they are confirmed. */
export const MultiSelectList = ({ panel, filters, style, onSelectChanged }: DropdownProps) => {
  const [draft, setDraft] = useState(filters);
  const { panelName = '', maxSelected = 1, numberOfLine } = panel;
  return (
    <View style={[styles.panel, style]}>
      <ScrollView style={styles.list} contentContainerStyle={styles.content}>
        {maxSelected > 0 && <Text style={styles.tip}>{`最多选择${maxSelected}个${panelName}`}</Text>}
        <ChoiceGrid
          columns={numberOfLine}
          choices={panel.items.map((item) => {
            const isChosen = checkIsSelect(draft[panel.key], item);
            return { name: item.name, isChosen, onPress: () => setDraft(toggleItem(draft, panel, item, !isChosen)) };
          })}
        />
      </ScrollView>
      <DrawerFoot onReset={() => setDraft(select(draft, panel, []))} onConfirm={() => onSelectChanged(draft)} />
    </View>
  );
};

const styles = Theme.createStyle({
  panel: { backgroundColor: Theme.color_background },
  list: { flexGrow: 0, maxHeight: LIST_HEIGHT },
  content: { paddingTop: 12, paddingHorizontal: 12 },
  tip: { ...Theme.commonStyles.font_tip_sm, marginBottom: 12 },
});
