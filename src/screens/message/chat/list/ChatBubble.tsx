import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { AutoSizeMode, ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';
import { ImageViewer } from '@/components/viewer/ImageViewer';
import { openGoods } from '@/parts/goods/openGoods';
import { EChatElemType, type ChatGoods, type ChatMessage } from '@/utils/im/ChatMessage';
import { GoodsPrice } from '../GoodsPrice';

/** Beside the sender's picture. */
const MAX_WIDTH = Math.min((254 / 375) * Theme.SCREEN_WIDTH, Theme.SCREEN_WIDTH - 98);

/** The least and greatest height of a picture; a press shows all of it. */
const HEIGHTS = [40, 300] as const;

const GoodsCard = ({ goods }: { goods: ChatGoods }) => {
  const { gid, zdid, itemImgUrl, itemTitle, itemPrice } = goods;
  const open = (): void =>
    openGoods({ gid, zdid, item_pic_url: itemImgUrl, item_title: itemTitle, item_price_pifa: itemPrice });
  return (
    <PressArea onPress={open} style={styles.card}>
      <ImageExtra url={itemImgUrl} resizeMode="cover" style={styles.cardPicture} />
      <View style={styles.cardTexts}>
        <Text numberOfLines={1} style={styles.cardTitle}>
          {itemTitle}
        </Text>
        <GoodsPrice price={itemPrice} />
      </View>
    </PressArea>
  );
};

/** The content of a message. */
export const ChatBubble = ({ message, isSelf }: { message: ChatMessage; isSelf: boolean }) => {
  const { type, content, goods } = message;
  const isPale = isSelf && type !== EChatElemType.LINK;
  return (
    <View style={[styles.box, isSelf ? styles.own : styles.others, isPale && styles.pale]}>
      {type === EChatElemType.TEXT && (
        <Text selectable style={styles.text}>
          {content}
        </Text>
      )}
      {type === EChatElemType.IMAGE && (
        <ImageExtra
          url={content}
          label="查看图片"
          autoSizeMode={AutoSizeMode.height}
          heights={HEIGHTS}
          resizeMode="cover"
          onPress={() => ImageViewer.open({ imageUrls: [{ url: content }] })}
          style={styles.picture}
        />
      )}
      {goods && <GoodsCard goods={goods} />}
    </View>
  );
};

const styles = Theme.createStyle({
  box: { minWidth: 36, minHeight: 36, padding: 8, borderRadius: 8, backgroundColor: Theme.color_background },
  own: { borderTopRightRadius: 0 },
  others: { borderTopLeftRadius: 0 },
  pale: { backgroundColor: '#FDF3ED', borderWidth: Theme.border_width_sm, borderColor: '#F3DFD0' },
  text: { maxWidth: MAX_WIDTH, fontSize: 14, lineHeight: 20, color: Theme.color_theme_darker },
  picture: { width: Math.min(200, MAX_WIDTH), borderRadius: 4 },
  card: { width: MAX_WIDTH, flexDirection: 'row', flexWrap: 'wrap', columnGap: 10 },
  cardPicture: { width: 72, height: 72, borderRadius: 6 },
  cardTexts: {
    flex: 1,
    flexBasis: 80,
    paddingVertical: 2,
    justifyContent: 'space-between',
  },
  cardTitle: { fontSize: 14, lineHeight: 20, color: Theme.color_base_ },
});
