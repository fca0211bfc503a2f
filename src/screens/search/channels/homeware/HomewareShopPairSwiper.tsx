import { useMemo } from 'react';
import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { Swiper } from '@/components/swiper/Swiper';
import * as Theme from '@/components/theme/Theme';
import { openShop } from '@/parts/shop/openShop';
import { AdvertGoods } from './AdvertGoods';
import type { HomewareShopAdvert } from './fetchAdListHomewear';

const WIDTH = Theme.SCREEN_WIDTH - 16;
const AUTOPLAY_INTERVAL = 3000;

export const PAIRS_HEIGHT = 122;

/** Two stalls per page. With an odd number one is repeated; a single one has the page to itself. */
export const inPairs = (stalls: readonly HomewareShopAdvert[]): HomewareShopAdvert[][] => {
  const extra = stalls[Math.floor(Math.random() * stalls.length)];
  const even = stalls.length % 2 === 1 && stalls.length > 1 && extra ? [...stalls, extra] : stalls;
  return Array.from({ length: Math.ceil(even.length / 2) }, (_, page) => even.slice(page * 2, page * 2 + 2));
};

const StallCard = ({ stall: { shopId, shopName, goods } }: { stall: HomewareShopAdvert }) => (
  <View style={styles.card}>
    <PressArea onPress={() => openShop({ shop_name: shopName }, { id: shopId })} style={styles.head}>
      <Text numberOfLines={1} style={styles.name}>
        {shopName}
      </Text>
      <ZIcon type={GLYPHS.right} size={10} color={Theme.color_secondary} />
    </PressArea>
    <View style={styles.goods}>
      {goods.slice(0, 2).map((one) => (
        <AdvertGoods key={one.gid} goods={one} width={60} />
      ))}
    </View>
  </View>
);

/** A carousel with two stalls per page. */
export const HomewareShopPairSwiper = ({ data }: { data: readonly HomewareShopAdvert[] }) => {
  const pages = useMemo(
    () =>
      inPairs(data).map((pair, page) => (
        <View key={page} style={styles.page}>
          {pair.map((stall, side) => (
            <StallCard key={side} stall={stall} />
          ))}
        </View>
      )),
    [data],
  );
  return <Swiper pages={pages} width={WIDTH} isLooping autoPlay={AUTOPLAY_INTERVAL} style={styles.swiper} />;
};

const styles = Theme.createStyle({
  swiper: { height: PAIRS_HEIGHT },
  page: { width: WIDTH, height: PAIRS_HEIGHT, flexDirection: 'row', justifyContent: 'space-between' },
  card: {
    width: (WIDTH - 8) / 2,
    height: PAIRS_HEIGHT,
    paddingHorizontal: 8,
    borderRadius: 8,
    backgroundColor: Theme.color_background,
  },
  head: { height: 32, flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1, marginRight: 4, fontSize: 12, lineHeight: 18, fontWeight: '700', color: Theme.color_theme_darker },
  goods: { flexDirection: 'row', justifyContent: 'space-around' },
});
