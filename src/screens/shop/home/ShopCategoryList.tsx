import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { WaitingRows } from '@/components/skeleton/WaitingRows';
import * as Theme from '@/components/theme/Theme';
import type { CategoryChoice, StallCategory } from './fetchStallCategories';
import { InStallSearchEntry } from './InStallSearchEntry';

interface Props {
  /** Absent until they are known. */
  categories?: readonly StallCategory[];
  /** Absent where the head of the page has the search. */
  onSearchBtnPress?: () => void;
  onItemPress: (choice: CategoryChoice) => void;
}

const everything: CategoryChoice = { isVoskCategory: false, cid: 0, name: '' };

const Line = ({ name, isLined, onPress }: { name: string; isLined?: boolean; onPress: () => void }) => (
  <PressArea onPress={onPress} style={[styles.line, isLined && styles.lined]}>
    <Text numberOfLines={1} ellipsizeMode="tail" style={styles.name}>
      {name}
    </Text>
    <ZIcon type={GLYPHS.right} size={12} color={Theme.color_default_font} />
  </PressArea>
);

/** The categories of a stall. */
export const ShopCategoryList = ({ categories, onSearchBtnPress, onItemPress }: Props) => (
  <View>
    {onSearchBtnPress && (
      <View style={styles.search}>
        <InStallSearchEntry hint="搜索档口内商品" onPress={onSearchBtnPress} />
      </View>
    )}
    <View style={styles.band}>
      <Line name="全部分类" onPress={() => onItemPress(everything)} />
    </View>
    <View style={[styles.band, !categories && styles.waiting]}>
      {!categories && <WaitingRows height={48} lines={[24]} />}
      {categories?.map((category) => (
        <View key={`${String(category.isVoskCategory)} ${category.cid}`}>
          <Line name={category.name} isLined={category.children.length === 0} onPress={() => onItemPress(category)} />
          {category.children.length > 0 && (
            <View style={[styles.parts, styles.lined]}>
              {category.children.map((part) => (
                <PressArea
                  key={part.cid}
                  hitSlop={{ top: 4, bottom: 4 }}
                  onPress={() => onItemPress(part)}
                  style={styles.part}
                >
                  <Text numberOfLines={1} ellipsizeMode="tail" style={styles.partName}>
                    {part.name}
                  </Text>
                </PressArea>
              ))}
            </View>
          )}
        </View>
      ))}
    </View>
  </View>
);

const styles = Theme.createStyle({
  search: {
    height: 48,
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: Theme.color_background,
  },
  band: { marginTop: 8, paddingHorizontal: 16, backgroundColor: Theme.color_background },
  waiting: { paddingHorizontal: 0 },
  line: { height: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  lined: Theme.borderStyle.border_bottom_shallow,
  name: { flex: 1, marginRight: 12, fontSize: 14, lineHeight: 20, fontWeight: '600', color: Theme.color_theme_darker },
  parts: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 8, paddingBottom: 12 },
  part: {
    width: '48.5%',
    height: 32,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderRadius: 16,
    backgroundColor: Theme.companions.chip_fill,
  },
  partName: { fontSize: 13, lineHeight: 18, textAlign: 'center', color: Theme.color_base },
});
