import { memo, useRef } from 'react';
import { Text, View } from 'react-native';
import { Button } from '@/components/form/Button';
import { PressArea } from '@/components/form/PressArea';
import { Tag } from '@/components/form/Tag';
import { ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';
import type { ShopManagedGoods } from '@/framework/api/records/goodsSearch';
import { Navigator } from '@/framework/navigation/Navigator';
import { openGoods } from '@/parts/goods/openGoods';
import { PriceFigure } from '@/parts/goods/PriceFigure';
import { GOODS_STATUS, type GoodsStatus } from './goodsFilters';
import { showRowMenu } from './showRowMenu';

export interface GoodsActions {
  onUpdateItemRecommend: (goods: ShopManagedGoods) => unknown;
  onUpdateItemShowcaseRecommend: (goods: ShopManagedGoods) => unknown;
  onUpdateItemStatusV2: (goods: ShopManagedGoods) => unknown;
  /** Called before another screen opens to edit the goods. */
  onUpdateCurrentEditGid: (gid: number) => void;
}

interface Props {
  item: ShopManagedGoods;
  status: GoodsStatus;
  /** Highlights the goods number when it was searched for. */
  keyword: string;
  actions: GoodsActions;
}

const FIXED_PRICE_TYPE = 1;

/** One of the stall's own goods, with the buttons to manage it. */
export const GoodsInfo = memo(function GoodsInfo({ item, status, keyword, actions }: Props) {
  const moreButton = useRef<View>(null);
  const { gid, item_no, item_title, item_pic_url, stock_status, item_extend } = item;
  const isOnSale = status === GOODS_STATUS.onSale;
  const { recommend, showcase } = item_extend;
  const time = isOnSale ? item.item_created : item.item_delist_time;

  const edit = (route: 'ROUTES_SHOP_STOCKS_MODIFY' | 'ROUTES_SHOP_PRICE_MODIFY') => (): void => {
    actions.onUpdateCurrentEditGid(gid);
    Navigator.to(route, { gidUnique: item.gid_unique, gid, item_pic_url, title: `${item_no} ${item_title}` });
  };
  const openMenu = (): void => {
    if (!moreButton.current) return;
    showRowMenu(moreButton.current, [
      { name: '改库存', onPress: edit('ROUTES_SHOP_STOCKS_MODIFY') },
      ...(item.item_type === FIXED_PRICE_TYPE ? [] : [{ name: '改价', onPress: edit('ROUTES_SHOP_PRICE_MODIFY') }]),
      { name: '下架', onPress: () => actions.onUpdateItemStatusV2(item) },
    ]);
  };

  const summary = (
    <>
      <ImageExtra source={item_pic_url} resizeMode="cover" style={styles.picture} />
      <View style={styles.texts}>
        <Text numberOfLines={Theme.nameLines} style={styles.title}>
          <Text style={Boolean(keyword) && styles.found}>{item_no}</Text> {item_title}
        </Text>
        {isOnSale && (
          <View style={styles.tags}>
            {stock_status === 1 ? (
              <Tag color={Theme.color_theme}>缺货</Tag>
            ) : (
              <Tag color={Theme.companions.in_stock}>有货</Tag>
            )}
            {Boolean(recommend) && <Tag color={Theme.color_theme_orange}>置顶</Tag>}
            {Boolean(showcase) && <Tag color={Theme.color_system_btn}>橱窗</Tag>}
          </View>
        )}
        <View style={styles.foot}>
          <PriceFigure price={isOnSale ? item.lowestPrice : item.item_price} />
          {Boolean(time) && (
            <Text style={styles.time}>
              {time} {isOnSale ? '上新' : '下架'}
            </Text>
          )}
        </View>
      </View>
    </>
  );
  return (
    <View style={styles.card}>
      {isOnSale ? (
        <PressArea onPress={() => openGoods({ ...item, item_price_pifa: item.lowestPrice }, 1)} style={styles.goods}>
          {summary}
        </PressArea>
      ) : (
        <View style={styles.goods}>{summary}</View>
      )}
      <View style={styles.buttons}>
        {isOnSale ? (
          <>
            <View ref={moreButton} collapsable={false}>
              <Button minTouchSize={44} style={styles.button} childrenStyle={styles.buttonText} onPress={openMenu}>
                更多
              </Button>
            </View>
            <Button
              minTouchSize={44}
              style={styles.button}
              childrenStyle={styles.buttonText}
              onPress={() => actions.onUpdateItemRecommend(item)}
            >
              {recommend ? '取消置顶' : '置顶推荐'}
            </Button>
            <Button
              minTouchSize={44}
              style={styles.button}
              childrenStyle={styles.buttonText}
              onPress={() => actions.onUpdateItemShowcaseRecommend(item)}
            >
              {showcase ? '取消橱窗' : '橱窗推荐'}
            </Button>
          </>
        ) : (
          <Button
            minTouchSize={44}
            style={styles.button}
            childrenStyle={styles.buttonText}
            onPress={() => actions.onUpdateItemStatusV2(item)}
          >
            上架
          </Button>
        )}
      </View>
    </View>
  );
});

const PICTURE = Theme.halfIfEnlarged(80);

const styles = Theme.createStyle({
  card: { marginBottom: 8, paddingVertical: 12, paddingHorizontal: 16, backgroundColor: Theme.color_background },
  goods: { flexDirection: 'row' },
  picture: { width: PICTURE, height: PICTURE, borderRadius: 8 },
  texts: { flex: 1, justifyContent: 'space-between', marginLeft: 12 },
  title: { fontSize: 14, lineHeight: 20, color: Theme.color_theme_darker },
  found: { color: Theme.color_theme },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  foot: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8, alignItems: 'center', justifyContent: 'space-between' },
  time: { ...Theme.commonStyles.font_tip_sm, fontVariant: ['tabular-nums'] },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 8, marginTop: 12 },
  button: { height: 28, paddingHorizontal: 10 },
  buttonText: { fontSize: 13 },
});
