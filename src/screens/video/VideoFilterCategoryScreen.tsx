import { ScrollView, Text } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import type { FirstCate } from '@/framework/api/records/favouriteCate';
import { Navigator } from '@/framework/navigation/Navigator';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { useStored } from '@/framework/store/useStored';
import { useResource } from '@/parts/loading/useResource';
import { CATE_ITEM_ALL, chosenFirstCate, updateFirstCateList } from './categories/cates';
import { CatesScreen } from './categories/CatesScreen';

/** Applied once the screen below is visible again. */
const choose = async (cate: FirstCate): Promise<void> => {
  Navigator.back();
  await Navigator.checkTransition();
  if (cate.classify_id === chosenFirstCate().classify_id) return;
  // Clears the old list, which would otherwise be shown for the new selection until its answer comes.
  Store.update(STATEKEYS.CATE_LIST_SECOND, []);
  Store.update(STATEKEYS.VIDEO_FILTER_CATEGORY_SELECTED, cate);
};

/** Filters the categories that can be followed by their top category. */
export default function VideoFilterCategoryScreen() {
  const cates = useStored(STATEKEYS.CATE_LIST_FIRST) ?? [];
  const chosen = useStored(() => chosenFirstCate().classify_id);
  const loading = useResource('first', updateFirstCateList);
  return (
    <CatesScreen title="筛选类目" loading={cates.length === 0 ? loading : undefined}>
      <ScrollView role="radiogroup" aria-label="类目">
        {[CATE_ITEM_ALL, ...cates].map((cate) => {
          const isChosen = cate.classify_id === chosen;
          return (
            <PressArea
              key={cate.classify_id}
              role="radio"
              aria-checked={isChosen}
              onPress={() => choose(cate)}
              style={[styles.row, isChosen && styles.chosen]}
            >
              <Text style={styles.name}>{cate.display_name}</Text>
              {isChosen && <ZIcon type={GLYPHS.tick} size={16} color={Theme.color_background} />}
            </PressArea>
          );
        })}
      </ScrollView>
    </CatesScreen>
  );
}

const styles = Theme.createStyle({
  row: { height: 48, paddingHorizontal: 16, flexDirection: 'row', alignItems: 'center', backgroundColor: '#1C1D21' },
  chosen: { backgroundColor: '#000' },
  name: { ...Theme.commonStyles.white_text, flex: 1 },
});
