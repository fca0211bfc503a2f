import { memo } from 'react';
import { Text, View } from 'react-native';
import { Chip } from '@/components/form/Chip';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { Skeleton } from '@/components/skeleton/Skeleton';
import * as Theme from '@/components/theme/Theme';
import { cardHeight, cardWidth } from '@/utils/item/GoodsCardLayout';
import { chipKey, isChosen, type LikeCategory } from './likeCategories';

interface Props {
  /** Absent until the platform has suggested some. */
  categories?: readonly LikeCategory[];
  selectedCategory?: LikeCategory;
  onRefresh: () => void;
  onItemPress: (category: LikeCategory) => void;
}

const CHIP_PITCH = 38;
/** Whole rows only: no chip is cut off. */
const CHIPS_HEIGHT = Math.floor((cardHeight - 46) / CHIP_PITCH) * CHIP_PITCH;

const WAITING = [46, 58, 46, 46, 58, 46, 58, 58, 46];

const WaitingChips = () => (
  <Skeleton style={styles.chips}>
    {WAITING.map((width, index) => (
      <View key={index} style={[styles.chip, styles.waiting, { width }]} />
    ))}
  </Skeleton>
);

/** "猜你喜欢": categories that filter the feed. Takes the space of one goods card. */
export const LikeCategories = memo(function LikeCategories(props: Props) {
  const { categories, selectedCategory, onRefresh, onItemPress } = props;
  return (
    <View style={styles.cell}>
      <View style={styles.head}>
        <View style={styles.heading}>
          <ZIcon type={GLYPHS.liked} size={14} color={Theme.color_theme} />
          <Text style={styles.title}>猜你喜欢</Text>
        </View>
        <PressArea hitSlop={{ top: 12, bottom: 8, left: 8, right: 8 }} onPress={onRefresh} style={styles.again}>
          <ZIcon type={GLYPHS.anotherBatch} size={10} color={Theme.color_assist} />
          <Text style={styles.againText}>换一批</Text>
        </PressArea>
      </View>
      {categories ? (
        <View style={styles.chips}>
          {categories.map((category) => (
            <Chip
              key={chipKey(category)}
              name={category.name}
              isChosen={isChosen(category, selectedCategory)}
              onPress={() => onItemPress(category)}
              style={styles.chip}
            />
          ))}
        </View>
      ) : (
        <WaitingChips />
      )}
    </View>
  );
});

const styles = Theme.createStyle({
  cell: {
    width: cardWidth,
    height: cardHeight,
    paddingTop: 12,
    paddingBottom: 12,
    paddingHorizontal: 8,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: Theme.color_background,
  },
  head: { height: 22, marginBottom: 8, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  heading: { flexDirection: 'row', alignItems: 'center' },
  title: { ...Theme.commonStyles.desc_title_bold, marginLeft: 4 },
  again: {
    height: 20,
    paddingHorizontal: 8,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: 16,
    borderColor: '#EEEEEE',
  },
  againText: { marginLeft: 3, fontSize: 10, lineHeight: 14, color: Theme.color_assist },
  chips: {
    // The first row takes touches above itself, too.
    height: CHIPS_HEIGHT + 4,
    marginTop: -4,
    paddingTop: 4,
    flexDirection: 'row',
    flexWrap: 'wrap',
    // The last chips of a row may stand at the edge itself.
    marginRight: -9,
    overflow: 'hidden',
  },
  chip: { maxWidth: cardWidth - 16, marginRight: 9, marginBottom: 8, paddingHorizontal: 11 },
  waiting: { height: 30, borderRadius: 15, backgroundColor: Theme.companions.chip_fill },
});
