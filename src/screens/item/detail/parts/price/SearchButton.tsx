import { Text } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import type { LoadedGoods } from '@/utils/item/LoadedGoods';
import { searchByImage, searchByTitle, sameGoodsSearchKind } from './sameGoods';

/** "搜标题" or "搜同款"; nothing where the stall or its site has closed the search. */
export const SearchButton = ({ goods, stopVideo }: { goods: Partial<LoadedGoods>; stopVideo?: () => void }) => {
  const searchKind = sameGoodsSearchKind(goods);
  if (!searchKind) return null;
  const search = (): void => {
    if (searchKind === 'image') return searchByImage(goods);
    stopVideo?.();
    searchByTitle(goods);
  };
  return (
    <PressArea hitSlop={{ top: 10, bottom: 10 }} onPress={search} style={styles.button}>
      <ZIcon type={searchKind === 'image' ? GLYPHS.findSame : GLYPHS.search} size={12} color={Theme.color_base_} />
      <Text style={styles.text}>{searchKind === 'image' ? '搜同款' : '搜标题'}</Text>
    </PressArea>
  );
};

const styles = Theme.createStyle({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 24,
    paddingHorizontal: 9,
    borderWidth: Theme.border_width_md,
    borderRadius: 12,
    borderColor: Theme.color_gray,
    backgroundColor: Theme.color_background,
  },
  text: { ...Theme.commonStyles.desc_text, marginLeft: 4 },
});
