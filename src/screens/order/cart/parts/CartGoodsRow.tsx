import { memo, useSyncExternalStore } from 'react';
import { Text, View } from 'react-native';
import { CheckBox } from '@/components/form/CheckBox';
import { PressRow } from '@/components/form/PressRow';
import { ImageExtra } from '@/components/image/ImageExtra';
import { SwipeRow } from '@/components/list/SwipeRow';
import * as Theme from '@/components/theme/Theme';
import type { CartInfo } from '@/framework/api/records/cart';
import { InvalidType, InvalidTypeMap } from '@/framework/config/enums/propTypes';
import { Navigator } from '@/framework/navigation/Navigator';
import { openGoods } from '@/parts/goods/openGoods';
import { toYuan } from '@/utils/money/fen';
import { canBuy, isInvalidGood } from '../data/validity';
import { tickInvalid, tickValid } from '../lines/cartLists';
import type { CartLines } from '../lines/CartLines';
import { withSkuChange } from '../lines/processSkuChange';
import { BuyableBody } from './BuyableBody';
import { CartTitle } from './CartTitle';
import { ACTIONS_WIDTH, RowActions } from './RowActions';
import { showSkuSheet } from './showSkuSheet';
import { UnbuyableBody } from './UnbuyableBody';

interface Props {
  line: CartInfo;
  /** The stall exists and has dropship service. */
  hasDaifa: boolean;
  /** It stands among the invalid lines. */
  isInvalid: boolean;
  isEditing: boolean;
  cart: CartLines;
}

const goItemDetail = ({ goodsID, title, img, skuPrice, shopID, siteID }: CartInfo): void =>
  openGoods({
    gid: goodsID,
    item_title: title,
    item_pic_url: img,
    item_price_pifa: toYuan(skuPrice),
    sid: shopID,
    zdid: siteID,
  });

const findSameGoods = ({ goodsID, img }: CartInfo): void =>
  Navigator.to('ROUTES_SEARCH_STU_RESULT', { img_url: img, type: 'all', gid: goodsID });

const badgeOf = (line: CartInfo, hasDaifa: boolean): string | undefined => {
  if (isInvalidGood(line)) return InvalidTypeMap.get(InvalidType.offShelf);
  return InvalidTypeMap.get(hasDaifa ? InvalidType.preSale : InvalidType.outOfService);
};

/** A line of the cart. It redraws only when the line or its pending change is another one. */
export const CartGoodsRow = memo(function CartGoodsRow(props: Props) {
  const { line, hasDaifa, isInvalid, isEditing, cart } = props;
  const pending = useSyncExternalStore(cart.pendingChanges.subscribe, () => cart.pendingChanges.get(line.id));
  const shown = pending ? withSkuChange(line, pending) : line;
  const isBuyable = hasDaifa && canBuy(line);
  const title = `${line.code ?? ''}${line.title || ''}`;

  const onCheckChange = (): void => (isInvalid ? tickInvalid : tickValid)(!line.selected, ({ id }) => id === line.id);
  const changeCount = (count: number, isStep?: boolean): void => {
    const { color, size } = shown;
    if (count !== shown.count) cart.pendingChanges.schedule(line.id, { color, size, count }, isStep);
  };

  return (
    <SwipeRow
      rowKey={line.id}
      actionsWidth={ACTIONS_WIDTH}
      renderActions={(close) => <RowActions line={line} isInvalid={isInvalid} cart={cart} close={close} />}
    >
      <PressRow
        aria-label={title}
        pressedOpacity={Theme.press.card}
        onPress={() => goItemDetail(line)}
        style={styles.row}
      >
        {isBuyable || isEditing ? (
          <CheckBox
            checked={Boolean(line.selected)}
            aria-label={`选择${line.title || ''}`}
            hitSlop={{ top: 46, bottom: 46, left: 6, right: 6 }}
            onChange={onCheckChange}
          />
        ) : (
          <View style={styles.badge}>
            <Text style={styles.badgeText}>{badgeOf(line, hasDaifa)}</Text>
          </View>
        )}
        <ImageExtra source={shown.img} style={[styles.picture, !isBuyable && styles.faint]} />
        <View style={styles.column}>
          <CartTitle line={line} title={title} isBuyable={isBuyable} />
          {isBuyable ? (
            <BuyableBody line={shown} onCount={changeCount} onSku={() => showSkuSheet(shown, cart)} />
          ) : (
            <UnbuyableBody line={line} hasDaifa={hasDaifa} onFindSame={() => findSameGoods(line)} />
          )}
        </View>
      </PressRow>
    </SwipeRow>
  );
});

const PICTURE = Theme.halfIfEnlarged(96);
/** Where the price has no room beside the count, it stands above it. */
const TEXT_HEIGHT = Theme.isEnlarged ? 120 : 96;

const styles = Theme.createStyle({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 8,
    paddingLeft: 6,
    paddingRight: Theme.halfIfEnlarged(16),
    backgroundColor: Theme.color_background,
  },
  badge: {
    width: 32,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: Theme.color_grey,
  },
  badgeText: { fontSize: 9, lineHeight: 14, color: Theme.color_background },
  picture: {
    width: PICTURE,
    height: PICTURE,
    marginLeft: Theme.halfIfEnlarged(6),
    marginRight: Theme.halfIfEnlarged(10),
    borderRadius: 8,
  },
  faint: { opacity: 0.6 },
  column: { flex: 1, minHeight: TEXT_HEIGHT },
});
