import { FlashList } from '@shopify/flash-list';
import { Image, Text, View } from 'react-native';
import { safeRows } from '@/components/list/useSafeRows';
import { modalHide } from '@/components/overlay/modalShow';
import * as Theme from '@/components/theme/Theme';
import bottom_vignette from '@/components/vosk-img/bottom_vignette.png';
import type { GoodsRow } from '@/framework/api/records/goods';
import { ESocketLiveUserStatus } from '@/framework/config/enums/messages';
import { showSaleAttrMultiSheet } from '@/parts/goods/sku/showSaleAttrMultiSheet';
import type { SkuGoods } from '@/parts/goods/sku/SkuGoods';
import { fetchDropship } from '@/utils/item/dropship';
import { LivingPageHolder } from '../room/LivingPageHolder';
import { openRoomGoods } from '../room/openRoomGoods';
import { LiveGoodsRow } from './LiveGoodsRow';

export const LIVE_ALL_GOODS = 'LIVE_ALL_GOODS';

/** A room's goods lack the stall's dropshipping state, without which they can't go into the cart. */
const withDropship = async (goods: GoodsRow): Promise<SkuGoods> => ({
  ...goods,
  ...(await fetchDropship(goods.sid)),
  shop_status: 1,
  is_team_open: 1,
});

const buyGoods = (goods: GoodsRow): void => {
  modalHide(LIVE_ALL_GOODS);
  LivingPageHolder.getInstance()?.chat.reportAction(ESocketLiveUserStatus.buy, goods.gid);
  void showSaleAttrMultiSheet({ itemInfo: withDropship(goods), type: 'live' });
};

const keyOf = (_goods: GoodsRow, index: number): string => String(index);

/** All that a room sells. */
export const LiveAllGoodsSheet = ({ goodList }: { goodList: readonly GoodsRow[] }) => (
  <View style={styles.sheet}>
    <Image source={bottom_vignette} resizeMode="stretch" style={styles.shade} />
    <View style={styles.sides} />
    <Text role="heading" style={styles.title}>
      全部商品 {goodList.length}
    </Text>
    <View style={styles.list}>
      <FlashList
        data={goodList}
        keyExtractor={keyOf}
        renderItem={safeRows(({ item, index }) => (
          <LiveGoodsRow
            goodItem={item}
            isHot={index === 0}
            index={goodList.length - index}
            onPress={() => {
              modalHide(LIVE_ALL_GOODS);
              openRoomGoods(item);
            }}
            onAddPress={() => buyGoods(item)}
          />
        ))}
        bounces={false}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.rows}
      />
    </View>
  </View>
);

const SHADE = 28;

const styles = Theme.createStyle({
  sheet: { width: Theme.SCREEN_WIDTH - 32, height: 0.7 * Theme.SCREEN_HEIGHT },
  /** A gradient, darkest at the start of the list. */
  shade: { position: 'absolute', top: -SHADE, left: -16, width: Theme.SCREEN_WIDTH, height: SHADE + 42 },
  /** Matches the dark end of the gradient. */
  sides: {
    position: 'absolute',
    top: 42,
    bottom: 0,
    left: -16,
    width: Theme.SCREEN_WIDTH,
    backgroundColor: Theme.alpha(Theme.color_theme_darker, 0.72),
  },
  title: { height: 30, fontSize: 14, lineHeight: 22, fontWeight: '600', color: Theme.color_background },
  list: {
    flex: 1,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    overflow: 'hidden',
    backgroundColor: Theme.color_background,
  },
  rows: { paddingBottom: Theme.BOTTOM_OFFSET },
});
