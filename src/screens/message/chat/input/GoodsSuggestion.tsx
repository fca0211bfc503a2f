import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';
import type { ChatGoods } from '@/utils/im/ChatMessage';
import { GoodsPrice } from '../GoodsPrice';

interface Props {
  goods: ChatGoods;
  onSend: () => void;
  onClose: () => void;
}

/** The goods from whose page the chat was opened: one press sends it to the stall. */
export const GoodsSuggestion = ({ goods, onSend, onClose }: Props) => (
  <View style={styles.card}>
    <ImageExtra url={goods.itemImgUrl} resizeMode="cover" style={styles.picture} />
    <View style={styles.texts}>
      <Text numberOfLines={1} style={styles.title}>
        {goods.itemTitle}
      </Text>
      <GoodsPrice price={goods.itemPrice} />
    </View>
    <PressArea
      hitSlop={{ top: 8, bottom: 8 }}
      onPress={onSend}
      pressedOpacity={Theme.press.pill}
      pressedScale={Theme.press.pillScale}
      style={styles.send}
    >
      <Text style={styles.sendText}>发送商品</Text>
    </PressArea>
    <PressArea aria-label="不发送商品" hitSlop={6} onPress={onClose} style={styles.close}>
      <ZIcon type={GLYPHS.closeCard} size={12} color={Theme.color_secondary} />
    </PressArea>
  </View>
);

const styles = Theme.createStyle({
  card: {
    ...Theme.depth.floating,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    marginHorizontal: 12,
    marginBottom: 8,
    padding: 8,
    borderRadius: 8,
    backgroundColor: Theme.color_background,
  },
  picture: { width: 56, height: 56, borderRadius: 6 },
  texts: { flex: 1, flexBasis: 70, marginHorizontal: 10 },
  title: { fontSize: 14, lineHeight: 20, color: Theme.color_base_ },
  send: {
    height: 28,
    marginRight: 20,
    paddingHorizontal: 12,
    borderRadius: 14,
    justifyContent: 'center',
    backgroundColor: Theme.color_theme,
  },
  sendText: { fontSize: 12, lineHeight: 18, fontWeight: '700', color: Theme.color_background },
  close: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
