import { ScrollView, Text } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import { ChoiceGrid } from '@/filters/parts/ChoiceGrid';
import type { ShopRankTask } from '@/framework/api/records/shopRank';
import { closeDrawer, openDrawer } from '@/parts/drawer/openDrawer';

interface Props {
  tasks: readonly ShopRankTask[];
  chosen?: ShopRankTask;
  onChoose: (task: ShopRankTask) => void;
}

const CategoryPicker = ({ tasks, chosen, onChoose }: Props) => (
  <ScrollView style={styles.panel} contentContainerStyle={styles.content}>
    <Text role="heading" style={styles.title}>
      类目榜
    </Text>
    <ChoiceGrid
      isSingle
      columns={3}
      choices={tasks.map((task) => ({
        name: task.title,
        isChosen: task.id === chosen?.id,
        onPress: () => {
          onChoose(task);
          closeDrawer();
        },
      }))}
    />
  </ScrollView>
);

/** Slides in over a ranking, to change its category. */
export const showCategoryPicker = (props: Props): void => openDrawer('rank_category', <CategoryPicker {...props} />);

const styles = Theme.createStyle({
  panel: { flex: 1, backgroundColor: Theme.color_background },
  content: { paddingTop: Theme.TOP_OFFSET + 16, paddingHorizontal: 16, paddingBottom: Theme.BOTTOM_OFFSET + 16 },
  title: { ...Theme.commonStyles.desc_title_bold, marginBottom: 12 },
});
