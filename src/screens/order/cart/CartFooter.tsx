import { Image, Text, View } from 'react-native';
import { CheckBox } from '../../../components/form/CheckBox';
import { PressArea } from '../../../components/form/PressArea';
import { ZIcon } from '../../../components/icon/ZIcon';
import { Toast } from '../../../components/overlay/Toast';
import * as Theme from '../../../components/theme/Theme';
import daifa_free from '../../../components/vosk-img/daifa_free.png';
import type { CartInfo, CartShop, StallDiscounts } from '../../../framework/api/records/cart';
import { InvalidType } from '../../../framework/config/enums/propTypes';
import { PriceFigure } from '../../../parts/goods/PriceFigure';
import { formatPrice } from '../../../utils/common/formatPrice';
import { toFen, toYuan } from '../../../utils/money/fen';
import { getSelectedOrders } from '../../../utils/order/getSelectedOrders';
import { initConfirmOrderData } from '../../../utils/order/initConfirmOrderData';
import { showClearModal } from './InvalidGoodsCleanModal';
import { tickInvalid, tickValid } from './lines/cartLists';
import type { CartLines } from './lines/CartLines';

interface Props {
  shops: readonly CartShop[];
  invalidList: readonly CartInfo[];
  discounts?: StallDiscounts;
  isEditing: boolean;
  cart: CartLines;
  showDaifaFreeTip: boolean;
}

interface BarProps extends Props {
  amount: string;
  discount: number;
  checkedCount: number;
}

const Settle = ({ amount, discount, checkedCount, cart }: BarProps) => {
  const onConfirm = async (): Promise<void> => {
    if (checkedCount === 0) return Toast.info('您还没有选择宝贝哦');
    // A count that was changed a moment ago belongs to the order.
    Toast.loading('加载中');
    if (await cart.wishes.settle()) await initConfirmOrderData();
  };
  return (
    <>
      <View style={styles.sums}>
        <View style={styles.total}>
          <Text style={styles.totalLabel}>合计:</Text>
          <PriceFigure price={toYuan(toFen(amount) - toFen(discount))} size={20} style={styles.amount} />
        </View>
        {discount > 0 && <Text numberOfLines={1} style={styles.saved}>{`已优惠 ¥${formatPrice(discount)}`}</Text>}
      </View>
      <PressArea
        pressedOpacity={Theme.press.pill}
        pressedScale={Theme.press.pillScale}
        onPress={() => void onConfirm()}
        style={styles.settle}
      >
        <View style={styles.pill}>
          <Text style={styles.settleText}>{`结算(${checkedCount})`}</Text>
        </View>
      </PressArea>
    </>
  );
};

const tickedOf = (lines: readonly CartInfo[]) => {
  const ticked = lines.filter(({ selected }) => selected);
  return { ids: ticked.map(({ id }) => id), goodsIDs: ticked.map(({ goodsID }) => String(goodsID)) };
};

const EditTools = ({ shops, invalidList, cart }: BarProps) => {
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
        <ZIcon type={'\uE90A'} size={16} color={Theme.color_base_} />
        <Text style={styles.cleanText}>清理</Text>
      </PressArea>
      <PressArea onPress={follow} style={styles.tool}>
        <View style={[styles.toolPill, styles.followPill]}>
          <Text style={styles.toolText}>移入收藏夹</Text>
        </View>
      </PressArea>
      <PressArea onPress={remove} style={styles.tool}>
        <View style={[styles.toolPill, styles.removePill]}>
          <Text style={styles.toolText}>删除</Text>
        </View>
      </PressArea>
    </View>
  );
};

/** Ticks everything, and orders or clears away what is ticked. */
export const CartFooter = (props: Props) => {
  const { shops, invalidList, discounts, isEditing, showDaifaFreeTip } = props;
  const { allChecked, amount, discount, checkedCount } = getSelectedOrders(shops, invalidList, discounts);
  const sums = { amount, discount, checkedCount };

  const toggleCheckStatus = (): void => {
    tickValid(!allChecked);
    tickInvalid(!allChecked, ({ type }) => isEditing || type === InvalidType.outOfStock);
  };

  return (
    <View style={styles.bar}>
      {showDaifaFreeTip && <Image accessibilityLabel="代发免服务费" source={daifa_free} style={styles.freeTip} />}
      <CheckBox
        checked={allChecked}
        label="全选"
        hitSlop={{ top: 14, bottom: 14, left: 6, right: 6 }}
        onChange={toggleCheckStatus}
      />
      {isEditing ? <EditTools {...props} {...sums} /> : <Settle {...props} {...sums} />}
    </View>
  );
};

export const FOOTER_HEIGHT = 48;

const styles = Theme.createStyle({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: FOOTER_HEIGHT,
    paddingLeft: 6,
    borderTopWidth: 0.5,
    borderTopColor: Theme.color_line,
    backgroundColor: Theme.color_background,
  },
  freeTip: { position: 'absolute', top: -40, left: Theme.SCREEN_WIDTH - 120, width: 110, height: 41 },
  sums: { flex: 1, alignItems: 'flex-end', paddingRight: 6 },
  total: { flexDirection: 'row', alignItems: 'baseline', maxWidth: '100%' },
  totalLabel: { fontSize: 13, lineHeight: 18, color: Theme.color_base_ },
  amount: { flexShrink: 1 },
  saved: { fontSize: 11, lineHeight: 14, color: Theme.color_theme },
  settle: { width: 120, height: FOOTER_HEIGHT, padding: 4, paddingRight: 8 },
  pill: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: Theme.color_theme,
  },
  settleText: { ...Theme.buttonStyle.confirm, fontSize: 15 },
  tools: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end', paddingRight: 8 },
  clean: { flexDirection: 'row', alignItems: 'center', height: FOOTER_HEIGHT, paddingHorizontal: 10 },
  cleanText: { marginLeft: 4, fontSize: 14, lineHeight: 20, color: Theme.color_base_ },
  tool: { maxWidth: 100, height: FOOTER_HEIGHT, paddingVertical: 4, paddingHorizontal: 4 },
  toolPill: { flex: 1, justifyContent: 'center', paddingHorizontal: 12, borderRadius: 20 },
  followPill: { backgroundColor: Theme.color_base_ },
  removePill: { paddingHorizontal: 20, backgroundColor: Theme.color_theme },
  toolText: { fontSize: 13, lineHeight: 18, fontWeight: '600', textAlign: 'center', color: Theme.color_background },
});
