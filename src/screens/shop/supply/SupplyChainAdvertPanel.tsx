import { memo, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { ImageExtra } from '@/components/image/ImageExtra';
import { Swiper, type SwiperHandle } from '@/components/swiper/Swiper';
import * as Theme from '@/components/theme/Theme';
import type { GoodsRow } from '@/framework/api/records/goods';
import { openGoods } from '@/parts/goods/openGoods';
import { PriceFigure } from '@/parts/goods/PriceFigure';
import { priceText } from '@/parts/goods/priceText';
import { HIDDEN_PRICE, usePriceHidden } from '@/parts/goods/usePriceHidden';
import { openShop } from '@/parts/shop/openShop';
import { words } from '@/utils/common/words';
import type { SupplyChainAdvertShop } from './advertShops';
import { AdvertShopTabs } from './AdvertShopTabs';
import { advertGoodsWidth, advertPanelHeight, GOODS_IN_ROW } from './sizes';

interface Props {
  shops: readonly SupplyChainAdvertShop[];
}

const AUTOPLAY_INTERVAL = 5000;

const Goods = ({ goods }: { goods: GoodsRow }) => {
  const isPriceHidden = usePriceHidden(goods);
  const { item_title, item_price_pifa, item_pic_url } = goods;
  return (
    <PressArea
      aria-label={words`${item_title} ${isPriceHidden ? HIDDEN_PRICE : `¥${priceText(item_price_pifa)}`}`}
      pressedOpacity={Theme.press.card}
      onPress={() => openGoods(goods)}
      style={styles.goods}
    >
      <ImageExtra source={item_pic_url} resizeMode="cover" style={styles.picture} />
      <View style={styles.strip}>
        {isPriceHidden ? (
          <Text style={styles.hidden}>{HIDDEN_PRICE}</Text>
        ) : (
          <PriceFigure price={item_price_pifa} size={14} style={styles.price} />
        )}
      </View>
    </PressArea>
  );
};

/** The stalls that advertise on the hub, one after the other. */
export const SupplyChainAdvertPanel = memo(function SupplyChainAdvertPanel({ shops }: Props) {
  const swiper = useRef<SwiperHandle>(null);
  const [current, setCurrent] = useState(0);
  const [isDragged, setIsDragged] = useState(false);

  const press = (index: number): void => {
    const shop = shops[index];
    const newest = shop?.goods[0];
    if (index !== current) swiper.current?.goTo(index);
    else if (shop) {
      const { shopId, shopName } = shop;
      const [service_num, image] = [newest?.shop_service_num, newest?.item_pic_url];
      openShop({ shop_id: shopId, shop_name: shopName, service_num, image }, { id: shopId });
    }
  };

  return (
    <View style={styles.place}>
      <View style={styles.panel}>
        <View style={styles.head}>
          <Text role="heading" style={styles.title}>
            严选源头厂
          </Text>
          {!Theme.isEnlarged && <Text style={styles.promise}>源头厂家 品质保障</Text>}
        </View>
        <AdvertShopTabs shops={shops} current={current} onPress={press} onDrag={setIsDragged} />
        <Swiper
          ref={swiper}
          width={Theme.SCREEN_WIDTH - 40}
          isLooping
          autoPlay={isDragged ? undefined : AUTOPLAY_INTERVAL}
          onPageChange={setCurrent}
          pages={shops.map(({ shopId, goods }) => (
            <View key={shopId} style={styles.page}>
              {goods.slice(0, GOODS_IN_ROW).map((one) => (
                <Goods key={one.gid} goods={one} />
              ))}
            </View>
          ))}
          style={styles.pages}
        />
      </View>
    </View>
  );
});

const styles = Theme.createStyle({
  place: { height: advertPanelHeight, paddingHorizontal: 12, paddingBottom: 12 },
  panel: { padding: 8, borderRadius: 8, backgroundColor: Theme.color_background },
  head: { height: 20, marginBottom: 4, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: 15, lineHeight: 20, fontWeight: '700', color: Theme.color_theme_darker },
  promise: { fontSize: 12, lineHeight: 16, color: Theme.color_secondary },
  pages: { height: advertGoodsWidth + 34, backgroundColor: '#FFFBE3' },
  page: { flexDirection: 'row', gap: 4, padding: 4, paddingVertical: 6 },
  goods: { width: advertGoodsWidth, borderRadius: 6, overflow: 'hidden' },
  picture: { width: advertGoodsWidth, height: advertGoodsWidth },
  strip: { height: 22, alignItems: 'center', justifyContent: 'center', backgroundColor: '#FFD500' },
  price: { lineHeight: 20, color: '#000000' },
  hidden: { fontSize: 11, lineHeight: 16, color: '#000000' },
});
