import { View } from 'react-native';
import { BarPill } from '@/components/bottombar/BarPill';
import { BarTool } from '@/components/bottombar/BarTool';
import { GLYPHS } from '@/components/icon/GLYPHS';
import * as Theme from '@/components/theme/Theme';
import type { CartInfo, CartShop } from '@/framework/api/records/cart';
import { showClearModal } from '../InvalidGoodsCleanModal';
import type { CartLines } from '../lines/CartLines';

interface Props {
  shops: readonly CartShop[];
  invalidList: readonly CartInfo[];
  cart: CartLines;
}

const tickedOf = (lines: readonly CartInfo[]) => {
  const ticked = lines.filter(({ selected }) => selected);
  return { ids: ticked.map(({ id }) => id), goodsIDs: ticked.map(({ goodsID }) => goodsID) };
};

/** Deletes what is ticked, or moves it to the favourites. */
export const EditTools = ({ shops, invalidList, cart }: Props) => {
  const groups = [
    { ...tickedOf(shops.flatMap(({ cartInfos }) => cartInfos)), isInvalid: false },
    { ...tickedOf(invalidList), isInvalid: true },
  ].filter(({ ids }) => ids.length > 0);
  const remove = () => Promise.all(groups.map(({ ids, isInvalid }) => cart.deleteDaifaList(ids, isInvalid)));
  const follow = () =>
    Promise.all(groups.map(({ goodsIDs, ids, isInvalid }) => cart.followAndDelete(goodsIDs, ids, isInvalid)));
  return (
    <View style={styles.tools}>
      <BarTool icon={GLYPHS.cleanUp} name="清理" onPress={() => showClearModal(cart)} />
      <BarPill kind="tool" name="移入收藏夹" onPress={follow} style={styles.pill} />
      <BarPill name="删除" onPress={remove} style={styles.pill} />
    </View>
  );
};

const styles = Theme.createStyle({
  tools: {
    flex: 1,
    flexBasis: 230,
    alignSelf: 'stretch',
    flexDirection: 'row',
    flexWrap: Theme.rowWrap,
    maxWidth: '100%',
    justifyContent: 'flex-end',
    paddingRight: 4,
  },
  pill: { maxWidth: 100 },
});
