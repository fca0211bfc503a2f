import { Text, View } from 'react-native';
import { ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';
import type { GoodsRow } from '@/framework/api/records/goods';
import { liveItemWidth } from './listSizes';

const PICTURES = Theme.isEnlarged ? 1 : 3;

/** The first goods of a room, and how many there are. */
export const LiveGoodsStrip = ({ goods }: { goods: readonly GoodsRow[] }) => {
  if (goods.length === 0) return null;
  return (
    <View style={styles.strip}>
      {goods.slice(0, PICTURES).map(({ gid, item_pic_url }) => (
        <ImageExtra key={gid} source={item_pic_url} resizeMode="cover" style={styles.cell} />
      ))}
      <View style={[styles.cell, styles.rest]}>
        <Text numberOfLines={1} style={styles.count}>
          {goods.length}件
        </Text>
        <Text numberOfLines={1} style={styles.words}>
          直播款
        </Text>
      </View>
    </View>
  );
};

const SIZE = 0.137 * liveItemWidth;

const styles = Theme.createStyle({
  strip: { flexDirection: 'row', columnGap: 5, marginTop: 6 },
  cell: { width: SIZE, height: Theme.isEnlarged ? 32 : SIZE, borderRadius: 4 },
  rest: {
    width: 'auto',
    minWidth: SIZE,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.color_background_gray,
  },
  count: { fontSize: 12, lineHeight: 16, fontWeight: '600', color: Theme.color_theme_darker },
  words: { fontSize: 10, lineHeight: 14, color: Theme.color_secondary },
});
