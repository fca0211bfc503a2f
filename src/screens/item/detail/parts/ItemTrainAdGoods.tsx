import { memo, useMemo } from 'react';
import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';
import type { GoodsRow } from '@/framework/api/records/goods';
import { openGoods } from '@/parts/goods/openGoods';
import { PriceFigure } from '@/parts/goods/PriceFigure';
import { HIDDEN_PRICE, usePriceHidden } from '@/parts/goods/usePriceHidden';
import { formatPrice } from '@/utils/common/formatPrice';
import { getShuffleList } from '@/utils/common/getShuffleList';

type AdvertGoods = Pick<GoodsRow, 'gid' | 'zdid' | 'item_pic_url' | 'item_price_pifa' | 'spm'> & {
  item_title?: string;
};

const MAX_SHOWN = Theme.isEnlarged ? 2 : 4;

const Goods = ({ goods }: { goods: AdvertGoods }) => {
  const { item_pic_url, item_price_pifa, item_title } = goods;
  const isPriceHidden = usePriceHidden(goods);
  return (
    <PressArea
      aria-label={`${item_title || '同款商品'}，${isPriceHidden ? HIDDEN_PRICE : formatPrice(item_price_pifa, true)}`}
      onPress={() => openGoods(goods)}
    >
      <ImageExtra source={item_pic_url} resizeMode="cover" style={styles.picture} />
      {isPriceHidden ? (
        <Text style={styles.hidden}>{HIDDEN_PRICE}</Text>
      ) : (
        <PriceFigure price={item_price_pifa} size={14} style={styles.price} />
      )}
    </PressArea>
  );
};

/** Other stalls' goods like this one. */
export const ItemTrainAdGoods = memo(function ItemTrainAdGoods({ data }: { data?: readonly AdvertGoods[] }) {
  // Each stall gets its turn in front; the order stays for as long as the page is open.
  const shown = useMemo(() => getShuffleList([...(data ?? [])]).slice(0, MAX_SHOWN), [data]);
  if (shown.length === 0) return null;
  return (
    <View style={styles.block}>
      <Text style={styles.caption}>为您推荐优质档口同款商品</Text>
      <View style={styles.row}>
        {shown.map((goods) => (
          <Goods key={goods.gid} goods={goods} />
        ))}
      </View>
    </View>
  );
});

const SIDE = Math.min(80, (Theme.SCREEN_WIDTH - 32 - 3 * 8) / MAX_SHOWN);

const styles = Theme.createStyle({
  block: { marginTop: 8, paddingVertical: 12, backgroundColor: Theme.color_background },
  caption: { ...Theme.commonStyles.list_title_darker, marginHorizontal: 16, marginBottom: 10 },
  row: {
    flexDirection: 'row',
    gap: (Theme.SCREEN_WIDTH - 32 - MAX_SHOWN * SIDE) / (MAX_SHOWN - 1),
    paddingHorizontal: 16,
  },
  picture: { width: SIDE, height: SIDE, borderRadius: 10 },
  price: { width: SIDE, marginTop: 4, textAlign: 'center' },
  hidden: { width: SIDE, marginTop: 4, fontSize: 12, lineHeight: 24, color: Theme.color_theme, textAlign: 'center' },
});
