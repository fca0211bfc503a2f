import { memo } from 'react';
import { Text, View, type ImageSourcePropType } from 'react-native';
import { PressArea } from '../../../components/form/PressArea';
import { ImageExtra } from '../../../components/image/ImageExtra';
import { Skeleton, SkeletonBlock } from '../../../components/skeleton/Skeleton';
import { SkeletonLine } from '../../../components/skeleton/SkeletonLine';
import * as Theme from '../../../components/theme/Theme';
import icon_more from '../../../components/vosk-img/icon_more.png';
import type { ItemCategory } from '../../../framework/api/records/goods';
import { openAllCategories, openSubCategory } from './subCategories';

interface Props {
  parentId: number;
  /** Absent until they are known. */
  categories?: readonly ItemCategory[];
}

const COLUMNS = Math.min(5, Math.floor(Theme.SCREEN_WIDTH / 60));
const SHOWN = 9;
const CELL = Math.floor((Theme.SCREEN_WIDTH - 16) / COLUMNS);
const PICTURE = Math.floor((CELL * 2) / 3);
const CELL_HEIGHT = PICTURE + 34;
const PADDING = 8;

/** With "查看更多" as the last cell. */
export const heightOfGrid = (count = SHOWN): number => {
  if (count === 0) return 0;
  return Math.ceil((Math.min(count, SHOWN) + 1) / COLUMNS) * CELL_HEIGHT + PADDING;
};

interface CellProps {
  name: string;
  picture?: string | ImageSourcePropType;
  isSmall?: boolean;
  onPress: () => void;
}

const Cell = ({ name, picture, isSmall, onPress }: CellProps) => (
  <PressArea onPress={onPress} style={styles.cell}>
    <View style={styles.place}>
      <ImageExtra source={picture ?? ''} style={isSmall ? styles.more : styles.picture} />
    </View>
    <Text numberOfLines={1} style={styles.name}>
      {name}
    </Text>
  </PressArea>
);

const WaitingCells = () => (
  <Skeleton style={styles.grid}>
    {Array.from({ length: SHOWN + 1 }, (_, place) => (
      <View key={place} style={styles.cell}>
        <SkeletonBlock style={styles.picture} />
        <SkeletonLine weights={60} style={styles.waitingName} />
      </View>
    ))}
  </Skeleton>
);

/** What the category divides into. */
export const SubCategoryGrid = memo(function SubCategoryGrid({ parentId, categories }: Props) {
  if (!categories) return <WaitingCells />;
  if (categories.length === 0) return null;
  return (
    <View style={styles.grid}>
      {categories.slice(0, SHOWN).map((category) => (
        <Cell
          key={category.id}
          name={category.display_name}
          picture={category.img_url}
          onPress={() => openSubCategory(category)}
        />
      ))}
      <Cell name="查看更多" picture={icon_more} isSmall onPress={() => openAllCategories(parentId)} />
    </View>
  );
});

const styles = Theme.createStyle({
  grid: {
    width: Theme.SCREEN_WIDTH,
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingHorizontal: 8,
    paddingTop: PADDING,
    backgroundColor: Theme.color_background,
  },
  cell: { width: CELL, height: CELL_HEIGHT, alignItems: 'center' },
  place: { width: PICTURE, height: PICTURE, alignItems: 'center', justifyContent: 'center' },
  picture: { width: PICTURE, height: PICTURE, borderRadius: 8 },
  more: { width: 0.6 * PICTURE, height: 0.6 * PICTURE },
  name: { ...Theme.commonStyles.font_brief, marginTop: 4, color: Theme.color_base },
  waitingName: { marginTop: 10, justifyContent: 'center' },
});
