import { Animated, ScrollView, Text } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';
import type { ShopRankTask } from '@/framework/api/records/shopRank';
import { BgHeight, COLUMN_WIDTH, MoveY } from './sizes';

interface Props {
  tasks: readonly ShopRankTask[];
  chosen: ShopRankTask;
  onChoose: (task: ShopRankTask) => void;
  /** The scroll offset of the ranking beside the column. */
  scrollY: Animated.Value;
}

/** The categories beside their ranking. The column moves up with the banner and stays there. */
export const CategoryColumn = ({ tasks, chosen, onChoose, scrollY }: Props) => {
  const translateY = scrollY.interpolate({ inputRange: [0, MoveY], outputRange: [0, -MoveY], extrapolate: 'clamp' });
  return (
    <Animated.View style={[styles.column, { transform: [{ translateY }] }]}>
      <ScrollView role="tablist" showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {tasks.map((task) => {
          const isChosen = task.id === chosen.id;
          return (
            <PressArea
              key={task.id}
              role="tab"
              aria-selected={isChosen}
              onPress={() => onChoose(task)}
              style={[styles.category, isChosen && styles.chosen]}
            >
              <Text numberOfLines={2} style={[styles.title, isChosen && styles.chosenTitle]}>
                {task.title}
              </Text>
            </PressArea>
          );
        })}
      </ScrollView>
    </Animated.View>
  );
};

const styles = Theme.createStyle({
  column: {
    position: 'absolute',
    top: BgHeight,
    left: 0,
    width: COLUMN_WIDTH,
    height: Theme.SCREEN_HEIGHT - BgHeight + MoveY,
  },
  // While the banner is visible, the column's end lies below the screen.
  content: { paddingBottom: MoveY + Theme.BOTTOM_OFFSET },
  category: { height: 48, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 9 },
  chosen: { backgroundColor: Theme.color_background },
  title: { ...Theme.commonStyles.desc_text, textAlign: 'center', color: Theme.color_base },
  chosenTitle: { fontWeight: Theme.text_weight_medium, color: Theme.color_theme_darker },
});
