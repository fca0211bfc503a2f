import { ScrollView, Text, View } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import type { FilterInfo, FilterItem, FilterPanel } from '../FilterPanel';
import { ChoiceGrid } from '../parts/ChoiceGrid';
import { checkIsSelect } from '../state/items';
import { itemsOf, sectionsOf } from '../state/sectionsOf';

interface Props {
  panel: FilterPanel;
  /** What is chosen in this panel. */
  filters?: FilterInfo;
  /** The parent item is chosen as a whole. */
  isWhole: boolean;
  onPress: (item: FilterItem, isChosen: boolean) => void;
  onSelectAll: (isChosen: boolean) => void;
}

/** The right column: the parts of the item on the left. */
export const ChildPanelSections = ({ panel, filters, isWhole, onPress, onSelectAll }: Props) => (
  <ScrollView style={styles.list} contentContainerStyle={styles.content}>
    {panel.selectAllText && (
      <ChoiceGrid choices={[{ name: panel.selectAllText, isChosen: isWhole, onPress: () => onSelectAll(!isWhole) }]} />
    )}
    {sectionsOf(panel).map((section) => (
      <View key={section.key}>
        {section.panelName && itemsOf(section).length > 0 && (
          <Text role="heading" style={styles.title}>{`— ${section.panelName} —`}</Text>
        )}
        <ChoiceGrid
          columns={section.numberOfLine}
          choices={itemsOf(section).map((item) => {
            const isChosen = checkIsSelect(filters, item);
            return { name: item.name, isChosen, onPress: () => onPress(item, !isChosen) };
          })}
        />
      </View>
    ))}
  </ScrollView>
);

const styles = Theme.createStyle({
  list: { flex: 1 },
  content: { paddingTop: 12, paddingHorizontal: 12 },
  title: { marginBottom: 12, fontSize: 13, lineHeight: 18, textAlign: 'center', color: Theme.color_secondary },
});
