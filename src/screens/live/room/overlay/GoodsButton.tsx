import { ImageBackground, Text } from 'react-native';
import { PressArea } from '../../../../components/form/PressArea';
import * as Theme from '../../../../components/theme/Theme';
import icon_live_goods from '../../../../components/vosk-img/icon_live_goods.png';
import type { LiveRoom } from '../../../../framework/api/records/live';
import { showLiveAllGoods } from '../../goods/showLiveAllGoods';

/** Opens all that a room sells. */
export const GoodsButton = ({ room }: { room: LiveRoom }) => (
  <PressArea
    aria-label={`全部商品 ${room.goods_list.length}`}
    pressedOpacity={Theme.press.pill}
    onPress={() => showLiveAllGoods(room.id, room.goods_list)}
  >
    <ImageBackground source={icon_live_goods} style={styles.button}>
      <Text style={styles.count}>{room.goods_list.length}</Text>
    </ImageBackground>
  </PressArea>
);

const styles = Theme.createStyle({
  button: { width: 52, height: 52, alignItems: 'center', justifyContent: 'flex-end' },
  count: {
    marginBottom: 5,
    fontSize: 12,
    lineHeight: 16,
    fontWeight: '600',
    fontVariant: ['tabular-nums'],
    color: Theme.color_background,
  },
});
