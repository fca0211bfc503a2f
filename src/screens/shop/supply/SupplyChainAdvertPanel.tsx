import { useEffect, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { PressArea } from '../../../components/form/PressArea';
import { ImageExtra } from '../../../components/image/ImageExtra';
import { isMotionReduced } from '../../../components/overlay/motion';
import * as Theme from '../../../components/theme/Theme';
import { Navigator } from '../../../framework/navigation/Navigator';
import { ROUTES } from '../../../framework/navigation/routeNames';
import { PriceFigure } from '../../../parts/goods/PriceFigure';
import { openShop } from '../../../parts/shop/openShop';
import type { SupplyChainAdvertShop } from './advertShops';

const PACE = 5000;
const TILE = (Theme.SCREEN_WIDTH - 60) / 4;

/** The head of the panel, its tabs, the prices and the space around them. */
export const advertPanelHeight = TILE + 112;

const YELLOW = '#FFD500';

/** Presents the advertised stalls one after the other. Whoever touches their names stops that for a while. */
export const SupplyChainAdvertPanel = ({ data }: { data: readonly SupplyChainAdvertShop[] }) => {
  const [place, setPlace] = useState(0);
  const [isHeld, setHeld] = useState(false);
  const shown = data[place] ?? data[0];
  useEffect(() => {
    if (isHeld || data.length < 2 || isMotionReduced()) return undefined;
    const timer = setInterval(() => setPlace((last) => (last + 1) % data.length), PACE);
    return () => clearInterval(timer);
  }, [data, isHeld, place]);
  if (!shown) return null;
  return (
    <View style={styles.panel}>
      <View style={styles.head}>
        <Text style={styles.title}>严选源头厂</Text>
        <Text style={styles.promise}>源头厂家 品质保障</Text>
      </View>
      <ScrollView
        horizontal
        role="tablist"
        showsHorizontalScrollIndicator={false}
        onScrollBeginDrag={() => setHeld(true)}
        onScrollEndDrag={() => setHeld(false)}
        style={styles.tabs}
      >
        {data.map(({ shopId, shopName }, index) => {
          const isActive = shopId === shown.shopId;
          const open = (): void => openShop({ shop_id: shopId, shop_name: shopName, service_num: '8' }, { id: shopId });
          return (
            <PressArea
              key={shopId}
              role="tab"
              aria-selected={isActive}
              hitSlop={{ top: 6, bottom: 6 }}
              onPress={() => (isActive ? open() : setPlace(index))}
              style={[styles.tab, isActive && styles.activeTab]}
            >
              <Text numberOfLines={1} style={[styles.name, isActive && styles.activeName]}>
                {shopName}
              </Text>
            </PressArea>
          );
        })}
      </ScrollView>
      <View style={styles.goods}>
        {shown.goods.map(({ gid, item_title, item_pic_url, item_price_pifa }) => (
          <View key={gid}>
            <ImageExtra
              source={item_pic_url}
              label={item_title}
              resizeMode="cover"
              onPress={() =>
                Navigator.to(ROUTES.ROUTES_ITEM_DETAIL, {
                  id: gid,
                  itemTitle: item_title,
                  itemPrice: item_price_pifa,
                  itemImg: item_pic_url,
                })
              }
              style={styles.picture}
            />
            <View style={styles.price}>
              <PriceFigure price={item_price_pifa} size={13} style={styles.figure} />
            </View>
          </View>
        ))}
      </View>
    </View>
  );
};

const styles = Theme.createStyle({
  panel: { height: advertPanelHeight - 12, padding: 8, borderRadius: 8, backgroundColor: Theme.color_background },
  head: { height: 20, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: 15, lineHeight: 20, fontWeight: '700', color: Theme.color_theme_darker },
  promise: { fontSize: 12, lineHeight: 18, color: Theme.color_secondary },
  tabs: {
    flexGrow: 0,
    height: 26,
    marginTop: 4,
    borderTopLeftRadius: 4,
    borderTopRightRadius: 4,
    backgroundColor: '#ECEDF4',
  },
  tab: { height: 26, maxWidth: 140, justifyContent: 'center', paddingHorizontal: 12 },
  activeTab: { borderTopLeftRadius: 4, borderTopRightRadius: 4, backgroundColor: YELLOW },
  name: { fontSize: 12, lineHeight: 18, color: Theme.color_base },
  activeName: { fontWeight: '600', color: Theme.color_theme_darker },
  goods: { flexDirection: 'row', gap: 4, paddingTop: 6, paddingHorizontal: 4, backgroundColor: '#FFFAE1' },
  picture: { width: TILE, height: TILE, borderTopLeftRadius: 6, borderTopRightRadius: 6 },
  price: {
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomLeftRadius: 6,
    borderBottomRightRadius: 6,
    backgroundColor: YELLOW,
  },
  figure: { color: Theme.color_theme_darker },
});
