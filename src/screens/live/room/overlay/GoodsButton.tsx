import { Text } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import type { LiveRoom } from '@/framework/api/records/live';
import { showLiveAllGoods } from '@/screens/live/goods/showLiveAllGoods';

/** Opens all that a room sells. */
export const GoodsButton = ({ room }: { room: LiveRoom }) => (
  <PressArea
    aria-label={`全部商品 ${room.goods_list.length}`}
    pressedOpacity={Theme.press.pill}
    onPress={() => showLiveAllGoods(room.id, room.goods_list)}
    style={styles.button}
  >
    <ZIcon type={GLYPHS.colourSize} size={24} color={Theme.color_background} />
    <Text style={styles.count}>{room.goods_list.length}</Text>
  </PressArea>
);

const styles = Theme.createStyle({
  button: {
    width: 52,
    height: 52,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.color_theme,
  },
  count: {
    fontSize: 12,
    lineHeight: 16,
    fontWeight: '600',
    fontVariant: ['tabular-nums'],
    color: Theme.color_background,
  },
});
