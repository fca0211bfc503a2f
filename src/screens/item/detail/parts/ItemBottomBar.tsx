import { memo } from 'react';
import { Image, View } from 'react-native';
import { TwinButtons } from '@/components/form/TwinButtons';
import * as Theme from '@/components/theme/Theme';
import daifa_free from '@/components/vosk-img/daifa_free.png';
import type { ItemSku } from '@/framework/api/records/goods';
import { isDropshipReady } from '@/utils/item/dropship';
import type { LoadedGoods } from '@/utils/item/LoadedGoods';
import { BarIcon } from './bar/BarIcon';
import { ObstacleStrip } from './bar/ObstacleStrip';
import { canAddToCart, findSaleObstacle } from './bar/findSaleObstacle';
import { toggleFavourite } from './bar/toggleFavourite';
import { useTemporaryFlag } from './bar/useTemporaryFlag';
import { searchByImage, sameGoodsSearchKind } from './price/sameGoods';
import { contactStall, enterStall, uploadGoods } from './goodsActions';
import { GLYPHS } from '@/components/icon/GLYPHS';

interface Props {
  itemInfo?: Partial<LoadedGoods>;
  sku?: ItemSku;
  isInvailed?: boolean;
  storeKey: string;
  channel?: number | string;
  /** The goods' site waives the dropship fee. */
  showDaifaFreeTip?: boolean;
  stopVideo?: () => void;
  showSaleAttrMultiSheet: () => void;
}

/** What a buyer can do with the goods, always at hand. */
export const ItemBottomBar = memo(function ItemBottomBar(props: Props) {
  const { itemInfo = {}, sku, isInvailed = false, storeKey, channel, stopVideo } = props;
  const isFeeTipShown = useTemporaryFlag(Boolean(props.showDaifaFreeTip));
  const isFollowed = Boolean(itemInfo.is_follow);
  const obstacle = findSaleObstacle(itemInfo, sku, isInvailed);
  const goToStall = (): Promise<void> => enterStall(storeKey, channel, stopVideo);
  const contact = (): Promise<void> => contactStall(storeKey);
  const upload = (): Promise<void> => {
    stopVideo?.();
    return uploadGoods(storeKey);
  };
  const purchase = canAddToCart(itemInfo)
    ? { name: '加入进货车', onPress: props.showSaleAttrMultiSheet }
    : { name: '联系档口', onPress: contact };
  const alternative =
    sameGoodsSearchKind(itemInfo) === 'image'
      ? { name: '看看同款', onPress: () => searchByImage(itemInfo) }
      : { name: '进店看看', onPress: goToStall };
  return (
    <View style={styles.bar}>
      {obstacle && <ObstacleStrip reason={obstacle} alternative={alternative} />}
      <View style={styles.line}>
        <View style={styles.icons}>
          <BarIcon icon={GLYPHS.stall} name="进店" onPress={goToStall} />
          <BarIcon
            icon={isFollowed ? GLYPHS.liked : GLYPHS.like}
            name={isFollowed ? '已收藏' : '收藏'}
            isOn={isFollowed}
            onPress={() => toggleFavourite({ storeKey, isFollowed, stopVideo })}
          />
          <BarIcon icon={GLYPHS.customerService} name="客服" onPress={contact} />
        </View>
        <TwinButtons
          leftColor="ink"
          left={{ name: '一键上传', onPress: upload, disabled: isInvailed }}
          right={{ ...purchase, disabled: isInvailed }}
          style={styles.twins}
        />
      </View>
      {isFeeTipShown && isDropshipReady(itemInfo) && !isInvailed && (
        <Image accessibilityLabel="代发免服务费" source={daifa_free} style={styles.feeNews} />
      )}
    </View>
  );
});

const styles = Theme.createStyle({
  bar: {
    width: Theme.SCREEN_WIDTH,
    paddingBottom: Theme.IPHONE_X_LANDSCOPE,
    backgroundColor: Theme.color_background,
    ...Theme.borderStyle.border_shallow_top,
  },
  line: { flexDirection: 'row', height: 48 },
  icons: { flex: 1.6, flexDirection: 'row' },
  twins: { flex: 2, marginRight: 8 },
  feeNews: { position: 'absolute', top: -40, left: Theme.SCREEN_WIDTH - 120, width: 110, height: 41 },
});
