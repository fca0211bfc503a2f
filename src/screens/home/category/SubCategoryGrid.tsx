import { memo } from 'react';
import { Text, View, type ImageSourcePropType } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';
import icon_more from '@/components/vosk-img/icon_more.png';
import type { ItemCategory } from '@/framework/api/records/goods';
import { openAllCategories, openSubCategory } from './subCategories';
import { cellStyles, SHOWN, WaitingCells } from './WaitingCells';

interface Props {
  parentId: number;
  /** Absent until they are known. */
  categories?: readonly ItemCategory[];
}

interface CellProps {
  name: string;
  picture?: string | ImageSourcePropType;
  isSmall?: boolean;
  onPress: () => void;
}

const Cell = ({ name, picture, isSmall, onPress }: CellProps) => (
  <PressArea onPress={onPress} style={cellStyles.cell}>
    <View style={cellStyles.place}>
      <ImageExtra source={picture ?? ''} style={isSmall ? cellStyles.more : cellStyles.picture} />
    </View>
    <Text numberOfLines={1} style={styles.name}>
      {name}
    </Text>
  </PressArea>
);

/** The sub-categories of a category. */
export const SubCategoryGrid = memo(function SubCategoryGrid({ parentId, categories }: Props) {
  if (!categories) return <WaitingCells />;
  if (categories.length === 0) return null;
  return (
    <View style={cellStyles.grid}>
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
  name: { ...Theme.commonStyles.font_brief, marginTop: 4, color: Theme.color_base },
});
