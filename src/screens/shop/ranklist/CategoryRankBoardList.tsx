import { useState } from 'react';
import { Animated, ScrollView, Text, View } from 'react-native';
import { PressArea } from '../../../components/form/PressArea';
import * as Theme from '../../../components/theme/Theme';
import type { ShopRankTask } from '../../../framework/api/records/shopRank';
import type { Site } from '../../../framework/api/records/site';
import type { PlacedListProps } from '../../../parts/list/ListPlace';
import { RankBoardList } from './RankBoardList';
import { MoveY } from './sizes';

interface Props extends PlacedListProps {
  first: ShopRankTask;
  tasks: readonly ShopRankTask[];
  site: Pick<Site, 'zdid' | 'zd_name'>;
}

const COLUMN = 72;

/** A ranking for each category, with the categories beside it. */
export const CategoryRankBoardList = ({ first, tasks, site, ...list }: Props) => {
  const [task, setTask] = useState(first);
  const { place } = list;
  const translateY = place.scrollY.interpolate({
    inputRange: [0, MoveY],
    outputRange: [MoveY, 0],
    extrapolate: 'clamp',
  });
  const choose = (next: ShopRankTask): void => {
    if (next === task) return;
    place.reset();
    setTask(next);
  };
  return (
    <View style={styles.board}>
      <View style={styles.column}>
        <Animated.View style={[styles.categories, { transform: [{ translateY }] }]}>
          <ScrollView role="tablist" showsVerticalScrollIndicator={false}>
            {tasks.map((one) => {
              const isChosen = one === task;
              return (
                <PressArea
                  key={one.id}
                  role="tab"
                  aria-selected={isChosen}
                  onPress={() => choose(one)}
                  style={[styles.category, isChosen && styles.chosen]}
                >
                  {isChosen && <View style={styles.mark} />}
                  <Text numberOfLines={2} style={[Theme.commonStyles.desc_text, styles.name, isChosen && styles.bold]}>
                    {one.title}
                  </Text>
                </PressArea>
              );
            })}
          </ScrollView>
        </Animated.View>
      </View>
      <View style={styles.list}>
        <RankBoardList key={task.id} {...list} task={task} site={site} isNarrow />
      </View>
    </View>
  );
};

const styles = Theme.createStyle({
  board: { flex: 1, flexDirection: 'row' },
  column: { width: COLUMN, overflow: 'hidden', backgroundColor: Theme.color_background_gray },
  categories: { position: 'absolute', top: 0, bottom: 0, left: 0, right: 0 },
  category: { height: 48, justifyContent: 'center', paddingHorizontal: 9 },
  chosen: { backgroundColor: Theme.color_background },
  mark: {
    position: 'absolute',
    left: 0,
    top: 16,
    width: 2,
    height: 16,
    backgroundColor: Theme.color_theme_orange,
  },
  name: { textAlign: 'center' },
  bold: { fontWeight: '600' },
  list: { flex: 1 },
});
