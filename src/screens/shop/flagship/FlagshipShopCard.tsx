import { memo } from 'react';
import { Image, Text, View } from 'react-native';
import { Label } from '@/components/badge/Label';
import { PressArea } from '@/components/form/PressArea';
import { ImageExtra } from '@/components/image/ImageExtra';
import { HorizontalScroll } from '@/components/list/HorizontalScroll';
import { ShopFlagStatus } from '@/components/shop/ShopFlagStatus';
import * as Theme from '@/components/theme/Theme';
import flagship from '@/components/vosk-img/flagship.png';
import { openGoods } from '@/parts/goods/openGoods';
import { openShop } from '@/parts/shop/openShop';
import { StallInitial } from '@/parts/shop/StallInitial';
import { stallLocation } from '@/parts/shop/stallLocation';
import { shownLevel } from '@/utils/shop/shownLevel';
import type { FlagshipStall } from './FlagshipStalls';

/** A flagship stall with its newest goods. */
export const FlagshipShopCard = memo(function FlagshipShopCard({ stall }: { stall: FlagshipStall }) {
  const { latestGoodsItems, main_cate_name, ...row } = stall;
  const caption = { ...row, vip_level: shownLevel(row.vip_level) };
  const open = (): void =>
    openShop(
      { ...caption, main_cate_name: main_cate_name.join(','), image: latestGoodsItems[0]?.item_pic_url },
      { id: row.shop_id, zdid: row.zdid },
    );
  return (
    <View style={styles.card}>
      <PressArea aria-label={row.shop_name} pressedOpacity={Theme.press.card} onPress={open} style={styles.head}>
        <StallInitial name={row.shop_name} />
        <View style={styles.words}>
          <View style={styles.line}>
            <Text numberOfLines={1} style={styles.name}>
              {row.shop_name}
            </Text>
            <Image source={flagship} aria-label="旗舰店" style={styles.icon} />
          </View>
          <View style={styles.line}>
            <ShopFlagStatus shopCaption={caption} />
            <Text numberOfLines={1} style={styles.place}>
              {stallLocation(undefined, row)}
            </Text>
          </View>
          {main_cate_name.length > 0 && (
            <View style={styles.trades}>
              {[...new Set(main_cate_name)].map((name) => (
                <Label key={name} kind="trade">
                  {name}
                </Label>
              ))}
            </View>
          )}
        </View>
      </PressArea>
      {latestGoodsItems.length > 0 && (
        // A recycled row would stay scrolled for the next stall.
        <HorizontalScroll key={stall.shop_id} bounces={false} contentContainerStyle={styles.goods}>
          {latestGoodsItems.map(({ gid, item_pic_url }) => (
            <PressArea
              key={gid}
              aria-label="新品"
              pressedOpacity={Theme.press.card}
              onPress={() => openGoods({ gid, item_pic_url, sid: row.shop_id, zdid: row.zdid })}
            >
              <ImageExtra source={item_pic_url} resizeMode="cover" style={styles.picture} />
            </PressArea>
          ))}
        </HorizontalScroll>
      )}
    </View>
  );
});

const styles = Theme.createStyle({
  card: {
    marginHorizontal: 8,
    marginBottom: 8,
    paddingVertical: 12,
    borderRadius: 8,
    backgroundColor: Theme.color_background,
  },
  head: { flexDirection: 'row', paddingHorizontal: 12 },
  words: { flex: 1, gap: 4, marginLeft: 8 },
  line: { flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1, fontSize: 18, lineHeight: 24, fontWeight: '700', color: Theme.color_theme_darker },
  icon: { width: 16, height: 16, marginLeft: 4 },
  place: { flexShrink: 1, fontSize: 12, lineHeight: 18, color: Theme.color_secondary },
  trades: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  goods: { gap: 8, marginTop: 8, paddingHorizontal: 12 },
  picture: { width: 72, height: 72, borderRadius: 4 },
});
