import { memo } from 'react';
import { Image, ScrollView, Text, View } from 'react-native';
import { Label } from '../../../components/badge/Label';
import { PressArea } from '../../../components/form/PressArea';
import { ImageExtra } from '../../../components/image/ImageExtra';
import { ShopFlagStatus } from '../../../components/shop/ShopFlagStatus';
import * as Theme from '../../../components/theme/Theme';
import flagship from '../../../components/vosk-img/flagship.png';
import { Navigator } from '../../../framework/navigation/Navigator';
import { ROUTES } from '../../../framework/navigation/routeNames';
import { openShop } from '../../../parts/shop/openShop';
import { StallInitial } from '../../../parts/shop/StallInitial';
import { stallPlace } from '../../../parts/shop/stallPlace';
import { fromMarketShop } from '../../../utils/shop/toShopDetail';
import type { FlagshipStall } from './FlagshipStalls';

/** A flagship stall with its newest goods. */
export const FlagshipShopCard = memo(function FlagshipShopCard({ data }: { data: FlagshipStall }) {
  const { latestGoodsItems, ...row } = data;
  const stall = { ...fromMarketShop(row), is_cross_site: data.is_cross_site };
  const image = latestGoodsItems[0]?.item_pic_url;
  return (
    <PressArea
      aria-label={data.shop_name}
      onPress={() => openShop({ ...stall, image }, { id: data.shop_id, zdid: data.zdid })}
      pressedOpacity={Theme.press.card}
      style={styles.card}
    >
      <View style={styles.head}>
        <StallInitial name={data.shop_name} />
        <View style={styles.words}>
          <View style={styles.line}>
            <Text numberOfLines={1} ellipsizeMode="tail" style={styles.name}>
              {data.shop_name}
            </Text>
            <Image source={flagship} style={styles.flagship} />
          </View>
          <View style={styles.line}>
            <ShopFlagStatus shopCaption={stall} />
            <Text numberOfLines={1} ellipsizeMode="tail" style={styles.place}>
              {stallPlace(undefined, data)}
            </Text>
          </View>
          <View style={styles.trades}>
            {[...new Set(data.main_cate_name)].map((name) => (
              <Label key={name} kind="trade">
                {name}
              </Label>
            ))}
          </View>
        </View>
      </View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        bounces={false}
        contentContainerStyle={styles.goods}
      >
        {latestGoodsItems.map(({ gid, item_pic_url }) => (
          <ImageExtra
            key={gid}
            source={item_pic_url}
            label="看宝贝"
            resizeMode="cover"
            onPress={() => Navigator.to(ROUTES.ROUTES_ITEM_DETAIL, { id: gid })}
            style={styles.picture}
          />
        ))}
      </ScrollView>
    </PressArea>
  );
});

const styles = Theme.createStyle({
  card: {
    marginHorizontal: 8,
    marginTop: 8,
    padding: 12,
    borderRadius: 8,
    backgroundColor: Theme.color_background,
  },
  head: { flexDirection: 'row' },
  words: { flex: 1, marginLeft: 10 },
  line: { flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1, fontSize: 16, lineHeight: 22, fontWeight: '700', color: Theme.color_theme_darker },
  flagship: { width: 16, height: 16, marginLeft: 4 },
  place: { flexShrink: 1, fontSize: 12, lineHeight: 18, color: Theme.color_secondary },
  trades: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: 4 },
  goods: { gap: 8, marginTop: 8 },
  picture: { width: 72, height: 72, borderRadius: 4 },
});
