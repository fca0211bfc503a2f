import { memo } from 'react';
import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { ImageExtra } from '@/components/image/ImageExtra';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import type { GoodsRow } from '@/framework/api/records/goods';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { useStored } from '@/framework/store/useStored';
import { toggleFollow } from '@/parts/goods/card/cardActions';
import { LoginForPrice } from '@/parts/goods/card/CardPrice';
import { ItemCardActionBar } from '@/parts/goods/card/ItemCardActionBar';
import { openGoods } from '@/parts/goods/openGoods';
import { PriceFigure } from '@/parts/goods/PriceFigure';
import { searchByPicture } from '@/parts/goods/searchByPicture';
import { usePriceHidden } from '@/parts/goods/usePriceHidden';
import { openShop } from '@/parts/shop/openShop';
import { isGoodsFollowed } from '@/utils/follow/followCache';
import { useFabric } from './useFabric';

interface Props {
  data: GoodsRow;
}

const ACTIVE = STATEKEYS.ITEMS_LIST_ACTIVE_ITEM;

export const cardWidth = (Theme.SCREEN_WIDTH - 4) / 2;
const CAPTION_HEIGHT = 98;

const openCard = (goods: GoodsRow): void => {
  Screen.clearActiveValue(ACTIVE);
  openGoods(goods);
};

const FollowHeart = ({ data }: Props) => {
  const isOn = useStored(() => isGoodsFollowed(data.gid));
  return (
    <PressArea
      aria-label={isOn ? '取消收藏' : '收藏'}
      hitSlop={{ top: 10, left: 8 }}
      onPress={() => toggleFollow(data, isOn)}
      style={styles.button}
    >
      <ZIcon type={isOn ? GLYPHS.liked : GLYPHS.like} size={19} color={isOn ? Theme.color_theme : Theme.color_base} />
    </PressArea>
  );
};

const Caption = ({ data }: Props) => {
  const { gid, item_no, item_title, item_price_pifa, sid, shop_name, zdid, shop_service_num: service_num } = data;
  const fabric = useFabric(gid);
  const isPriceHidden = usePriceHidden(data);
  return (
    <>
      <PressArea hitSlop={{ top: 8 }} pressedOpacity={Theme.press.card} onPress={() => openCard(data)}>
        <Text numberOfLines={1} style={styles.title}>
          {[item_no, item_title].filter(Boolean).join(' ')}
        </Text>
        <Text numberOfLines={1} style={styles.fabric}>
          {fabric}
        </Text>
      </PressArea>
      <View style={styles.line}>
        {isPriceHidden ? <LoginForPrice theme="default" /> : <PriceFigure price={item_price_pifa} />}
        <FollowHeart data={data} />
      </View>
      <PressArea
        disabled={!sid}
        hitSlop={{ top: 6, bottom: 8 }}
        onPress={() => openShop({ shop_id: sid, shop_name, zdid, service_num }, { id: sid, zdid })}
        style={styles.stall}
      >
        <ZIcon type={GLYPHS.stall} size={16} color={Theme.color_secondary} />
        <Text numberOfLines={1} style={styles.stallName}>
          {shop_name}
        </Text>
      </PressArea>
    </>
  );
};

/** A goods sold by its manufacturer, with its fabric, which matters as much as its price. */
export const SupplyChainGoodsCard = memo(function SupplyChainGoodsCard({ data }: Props) {
  const isOpen = useStored(() => Store.getStored(ACTIVE) === data.gid_unique);
  return (
    <View style={styles.card}>
      <PressArea
        aria-hidden
        tabIndex={-1}
        pressedOpacity={Theme.press.card}
        onPress={() => openCard(data)}
        onLongPress={() => searchByPicture(data, true)}
      >
        <ImageExtra source={data.item_pic_url} style={styles.picture} />
      </PressArea>
      <View style={styles.caption}>
        {isOpen ? (
          <View style={styles.actions}>
            <ItemCardActionBar key={data.gid_unique} data={data} theme="default" hasNoFollow isWithoutHangzhou />
          </View>
        ) : (
          <Caption data={data} />
        )}
      </View>
      <PressArea
        aria-label="更多操作"
        aria-expanded={isOpen}
        hitSlop={{ top: 2, left: 8, bottom: 8 }}
        onPress={() => Screen.setActiveValue(ACTIVE, isOpen ? '' : data.gid_unique)}
        style={[styles.button, styles.more]}
      >
        <ZIcon type={GLYPHS.more} size={16} color={Theme.color_base} />
      </PressArea>
    </View>
  );
});

const styles = Theme.createStyle({
  card: { width: cardWidth, marginBottom: 4, backgroundColor: Theme.color_background },
  picture: { width: cardWidth, height: cardWidth },
  caption: { height: CAPTION_HEIGHT, padding: 8, overflow: 'hidden' },
  title: { fontSize: 13, lineHeight: 18, color: Theme.color_base_ },
  fabric: { height: 16, fontSize: 11, lineHeight: 16, color: Theme.color_secondary },
  line: { height: 26, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  actions: { marginHorizontal: -8 },
  button: { width: 36, height: 26, alignItems: 'flex-end', justifyContent: 'center' },
  more: { position: 'absolute', right: 8, bottom: 4 },
  stall: { height: 22, flexDirection: 'row', alignItems: 'center', marginRight: 44 },
  stallName: { flexShrink: 1, marginLeft: 4, fontSize: 12, lineHeight: 16, color: Theme.color_secondary },
});
