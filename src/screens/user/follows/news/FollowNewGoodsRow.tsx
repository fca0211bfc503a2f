import { memo } from 'react';
import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { ImageExtra } from '@/components/image/ImageExtra';
import { SkeletonPage } from '@/components/skeleton/Skeleton';
import { SkeletonEntry } from '@/components/skeleton/SkeletonEntry';
import { SkeletonLine } from '@/components/skeleton/SkeletonLine';
import { SkeletonRows } from '@/components/skeleton/SkeletonRows';
import * as Theme from '@/components/theme/Theme';
import type { GoodsRow } from '@/framework/api/records/goods';
import { openGoods } from '@/parts/goods/openGoods';
import { DAY_BAND } from '@/parts/list/days/DayBand';
import { PriceFigure } from '@/parts/goods/PriceFigure';

const locationOf = (goods: GoodsRow): string =>
  [goods.shop_market_name, goods.shop_floor_name, goods.shop_dangkou_no].filter(Boolean).join(' ');

/** A new goods with the stall that it comes from. */
export const FollowNewGoodsRow = memo(function FollowNewGoodsRow({ data }: { data: GoodsRow }) {
  const { shop_name, item_pic_url, item_no, item_title, item_price_pifa, item_created } = data;
  return (
    <PressArea onPress={() => openGoods(data)} pressedOpacity={Theme.press.card} style={styles.row}>
      <View style={styles.stall}>
        <ZIcon type={GLYPHS.stall} size={14} color={Theme.color_secondary} marginRight={6} />
        <Text numberOfLines={1} style={styles.stallName}>{`[${locationOf(data)}] ${shop_name}`}</Text>
      </View>
      <View style={styles.goods}>
        <ImageExtra source={item_pic_url} resizeMode="cover" style={styles.picture} />
        <View style={styles.words}>
          <Text numberOfLines={2} style={Theme.commonStyles.font_base}>
            {[item_no, item_title].filter(Boolean).join(' ')}
          </Text>
          <View style={styles.foot}>
            <PriceFigure price={item_price_pifa} />
            <Text style={styles.time}>{item_created.split(' ')[1]?.slice(0, 5)}</Text>
          </View>
        </View>
      </View>
    </PressArea>
  );
});

const PICTURE = Theme.halfIfEnlarged(96);

/** The skeleton of the first new goods, below their day. */
export const WaitingNewGoods = () => (
  <SkeletonPage style={styles.waiting}>
    <SkeletonRows height={PICTURE + 50} style={styles.row}>
      <>
        <SkeletonLine weights={64} style={styles.waitingStall} />
        <SkeletonEntry picture={PICTURE} />
      </>
    </SkeletonRows>
  </SkeletonPage>
);

const styles = Theme.createStyle({
  waiting: { paddingTop: DAY_BAND },
  waitingStall: { height: 18, marginBottom: 8 },
  row: {
    ...Theme.borderStyle.border_bottom_shallow,
    padding: 12,
    paddingHorizontal: 16,
    backgroundColor: Theme.color_background,
  },
  stall: { flexDirection: 'row', alignItems: 'center', marginBottom: 8 },
  stallName: { flex: 1, fontSize: 12, lineHeight: 18, color: Theme.color_secondary },
  goods: { flexDirection: 'row' },
  picture: { width: PICTURE, height: PICTURE, borderRadius: 6 },
  words: { flex: 1, justifyContent: 'space-between', marginLeft: 12 },
  foot: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  time: { fontSize: 12, lineHeight: 18, color: Theme.color_secondary },
});
