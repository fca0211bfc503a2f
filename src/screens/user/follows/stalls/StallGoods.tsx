import { Image, View } from 'react-native';
import { ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';
import default_img from '@/components/vosk-img/default_img.png';
import type { GoodsRow } from '@/framework/api/records/goods';
import { openGoods } from '@/parts/goods/openGoods';
import { PriceFigure } from '@/parts/goods/PriceFigure';

/** The side length of a goods' picture. */
export const TILE = (Theme.SCREEN_WIDTH - 42) / 3;

/** The newest goods of a stall, side by side. */
export const StallGoods = ({ goods }: { goods: readonly GoodsRow[] }) => (
  <View style={styles.line}>
    {goods.length === 0 && (
      <View style={styles.tile}>
        <Image source={default_img} resizeMode="contain" style={styles.nothing} />
      </View>
    )}
    {goods.map((one) => (
      <View key={one.gid} style={styles.tile}>
        <ImageExtra
          source={one.item_pic_url}
          resizeMode="cover"
          label={one.item_title}
          onPress={() => openGoods(one)}
          style={styles.picture}
        />
        <View style={styles.price} pointerEvents="none">
          <PriceFigure price={one.item_price_pifa} size={13} style={styles.figure} />
        </View>
      </View>
    ))}
  </View>
);

const styles = Theme.createStyle({
  line: { flexDirection: 'row', gap: 5, marginTop: 10, borderRadius: 4, overflow: 'hidden' },
  tile: { width: TILE, height: TILE, backgroundColor: Theme.companions.picture_ground },
  picture: { width: TILE, height: TILE },
  nothing: { width: TILE, height: TILE },
  price: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    paddingHorizontal: 6,
    borderTopLeftRadius: 6,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  figure: { lineHeight: 20, color: Theme.color_background },
});
