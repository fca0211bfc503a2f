import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { ImageExtra } from '@/components/image/ImageExtra';
import { PriceFigure } from '@/parts/goods/PriceFigure';
import { SkeletonPage } from '@/components/skeleton/Skeleton';
import { SkeletonEntry } from '@/components/skeleton/SkeletonEntry';
import { SkeletonRows } from '@/components/skeleton/SkeletonRows';
import * as Theme from '@/components/theme/Theme';
import { ApiClient } from '@/framework/api/ApiClient';
import type { UploadedGoods } from '@/framework/api/records/stallStatistics';
import { childKey } from '@/framework/store/stateKey';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { openGoods } from '@/parts/goods/openGoods';
import { useResource } from '@/parts/loading/useResource';
import { periodOf } from './fetchTrend';
import type { TrendRange } from './trendRange';

const Waiting = () => (
  <SkeletonPage>
    <SkeletonRows height={ROW}>
      <SkeletonEntry picture={72} style={styles.waiting} />
    </SkeletonRows>
  </SkeletonPage>
);

/** Shows a skeleton while `goods` is undefined. */
const GoodsCard = ({ goods }: { goods?: readonly UploadedGoods[] }) => (
  <View style={styles.card}>
    <Text role="heading" style={styles.heading}>
      宝贝总上传量 TOP30
    </Text>
    {!goods && <Waiting />}
    {goods?.map((one) => (
      <PressArea
        key={one.goods_id}
        onPress={() => openGoods({ ...one, gid: one.goods_id, item_price_pifa: one.item_price })}
        style={styles.row}
      >
        <ImageExtra source={one.item_pic_url} resizeMode="cover" style={styles.picture} />
        <View style={styles.content}>
          <Text numberOfLines={2} style={styles.title}>
            <Text style={styles.bold}>{one.item_no} </Text>
            {one.item_title}
          </Text>
          <View style={styles.foot}>
            <PriceFigure price={one.item_price} />
            <Text style={styles.times}>
              <Text style={styles.bold}>{one.num}</Text> 次
            </Text>
          </View>
        </View>
      </PressArea>
    ))}
  </View>
);

interface Props {
  sid: number;
  range: TrendRange;
  /** Resolves once the trend has shown its own message: the later toast would replace it. */
  waitForTrend: () => Promise<void> | undefined;
}

/** The goods that customers uploaded most. */
export const TopGoods = ({ sid, range, waitForTrend }: Props) => {
  const period = periodOf(sid, range);
  const cacheKey = childKey(STATEKEYS.USER_UPLOAD_GOODS_LIST, sid);
  const { value, failure } = useResource<readonly UploadedGoods[]>(
    `${period.start} ${period.end}`,
    async () => {
      try {
        const { data } = await ApiClient.seller.uploadData(period);
        Store.update(cacheKey, data.items);
        return data.items;
      } catch (error) {
        await waitForTrend();
        throw error;
      }
    },
    { value: Store.get(cacheKey), isOld: true, failureWords: '获取宝贝上传排行失败' },
  );
  const goods = value ?? (failure && []);
  return goods?.length === 0 ? null : <GoodsCard goods={goods} />;
};

const ROW = 96;

const styles = Theme.createStyle({
  card: { marginTop: 8, paddingLeft: 16, backgroundColor: Theme.color_background },
  heading: { marginVertical: 10, fontSize: 15, lineHeight: 22, fontWeight: '700', color: Theme.color_theme_darker },
  row: { flexDirection: 'row', marginBottom: 12 },
  waiting: { height: ROW, paddingRight: 16, paddingBottom: 24 },
  picture: { width: 72, height: 72, borderRadius: 6 },
  content: {
    flex: 1,
    minHeight: 84,
    justifyContent: 'space-between',
    marginLeft: 12,
    paddingRight: 16,
    paddingBottom: 12,
    borderBottomWidth: 1,
    borderBottomColor: Theme.color_line,
  },
  title: { fontSize: 14, lineHeight: 20, color: Theme.color_base_ },
  bold: { fontWeight: '700', color: Theme.color_theme_darker },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  times: { fontSize: 13, lineHeight: 18, color: Theme.color_secondary },
});
