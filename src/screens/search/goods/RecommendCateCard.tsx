import { Text, View } from 'react-native';
import { Chip } from '@/components/form/Chip';
import * as Theme from '@/components/theme/Theme';
import type { RecommendedCategory } from '@/framework/api/records/category';
import { cardHeight, cardWidth } from '@/utils/item/GoodsCardLayout';

interface Props {
  categories: readonly RecommendedCategory[];
  chosenId?: number;
  onPress: (id: number) => unknown;
}

export const nameOfCategory = ({ display_name, cate_name }: RecommendedCategory): string => display_name || cate_name;

const HEAD = 44;
/** The height of a row of chips with its gap. Only whole rows fit: the card must not scroll inside the list. */
const ROW = 38;
const rowsHeight = Math.floor((cardHeight - HEAD) / ROW) * ROW;

/** A card among the first goods that filters them by popular categories. */
export const RecommendCateCard = ({ categories, chosenId, onPress }: Props) => (
  <View style={styles.card}>
    <View style={styles.head}>
      <View style={styles.mark}>
        {[1, 2, 3, 4].map((square) => (
          <View key={square} style={styles.square} />
        ))}
      </View>
      <Text style={styles.title}>推荐类目</Text>
    </View>
    <View style={styles.chips}>
      {categories.map((category) => (
        <Chip
          key={category.cate_id}
          name={nameOfCategory(category)}
          isChosen={category.cate_id === chosenId}
          onPress={() => onPress(category.cate_id)}
        />
      ))}
    </View>
  </View>
);

const styles = Theme.createStyle({
  card: {
    width: cardWidth,
    height: cardHeight,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: Theme.color_background,
  },
  head: { height: HEAD, flexDirection: 'row', alignItems: 'center', paddingHorizontal: Theme.halfIfEnlarged(10) },
  mark: { width: 12, height: 12, flexDirection: 'row', flexWrap: 'wrap', gap: 2 },
  square: { width: 5, height: 5, borderRadius: 1, backgroundColor: Theme.color_theme },
  title: {
    marginLeft: 6,
    fontSize: Theme.isEnlarged ? 13 : 15,
    lineHeight: 20,
    fontWeight: '600',
    color: Theme.color_theme_darker,
  },
  chips: {
    // The first row takes touches above itself, too.
    maxHeight: rowsHeight + 4,
    marginTop: -4,
    paddingTop: 4,
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 8,
    paddingHorizontal: 8,
    overflow: 'hidden',
  },
});
