import { Text, View } from 'react-native';
import { PressArea } from '../../../../components/form/PressArea';
import { GLYPHS } from '../../../../components/icon/GLYPHS';
import { ZIcon } from '../../../../components/icon/ZIcon';
import * as Theme from '../../../../components/theme/Theme';
import type { CartInfo, CartShop } from '../../../../framework/api/records/cart';
import { showClearModal } from '../InvalidGoodsCleanModal';
import type { CartLines } from '../lines/CartLines';

interface Props {
  shops: readonly CartShop[];
  invalidList: readonly CartInfo[];
  cart: CartLines;
}

const tickedOf = (lines: readonly CartInfo[]) => {
  const ticked = lines.filter(({ selected }) => selected);
  return { ids: ticked.map(({ id }) => id), goodsIDs: ticked.map(({ goodsID }) => String(goodsID)) };
};

/** Clears away what is ticked. */
export const EditTools = ({ shops, invalidList, cart }: Props) => {
  const sides = [
    { ...tickedOf(shops.flatMap(({ cartInfos }) => cartInfos)), isInvalid: false },
    { ...tickedOf(invalidList), isInvalid: true },
  ].filter(({ ids }) => ids.length > 0);
  const remove = (): void => sides.forEach(({ ids, isInvalid }) => void cart.deleteDaifaList(ids, isInvalid));
  const follow = (): void =>
    sides.forEach(({ goodsIDs, ids, isInvalid }) => void cart.followAndDelete(goodsIDs, ids, isInvalid));
  return (
    <View style={styles.tools}>
      <PressArea onPress={() => showClearModal(cart)} style={styles.clean}>
        <ZIcon type={GLYPHS.cleanUp} size={16} color={Theme.color_base_} />
        <Text style={styles.cleanText}>清理</Text>
      </PressArea>
      <PressArea onPress={follow} style={styles.tool}>
        <View style={[styles.pill, styles.followPill]}>
          <Text style={styles.text}>移入收藏夹</Text>
        </View>
      </PressArea>
      <PressArea onPress={remove} style={styles.tool}>
        <View style={[styles.pill, styles.removePill]}>
          <Text style={styles.text}>删除</Text>
        </View>
      </PressArea>
    </View>
  );
};

const styles = Theme.createStyle({
  tools: { flex: 1, alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'flex-end', paddingRight: 8 },
  clean: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 10 },
  cleanText: { marginLeft: 4, fontSize: 14, lineHeight: 20, color: Theme.color_base_ },
  tool: { maxWidth: 100, justifyContent: 'center', paddingHorizontal: 4 },
  pill: { height: 40, justifyContent: 'center', paddingHorizontal: 12, borderRadius: 20 },
  followPill: { backgroundColor: Theme.color_base_ },
  removePill: { paddingHorizontal: 20, backgroundColor: Theme.color_theme },
  text: { fontSize: 13, lineHeight: 18, fontWeight: '600', textAlign: 'center', color: Theme.color_background },
});
