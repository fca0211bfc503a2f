import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { PressRow } from '@/components/form/PressRow';
import { ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';
import type { NewsPostGoods } from '@/framework/api/records/post';
import { openGoods } from '../goods/openGoods';
import { PriceFigure } from '../goods/PriceFigure';
import { showUploadSheet } from '../upload/showUploadSheet';
import type { VideoControls } from './VideoControls';

interface Props {
  goodsInfo: NewsPostGoods;
  videoControls: VideoControls;
}

const slop = { top: 12, bottom: 12, left: 4, right: 4 };

/** The goods of a post, with buttons to upload or buy it. */
export const NewsGoodsBlock = ({ goodsInfo, videoControls }: Props) => {
  const { gid, item_pic_url, item_title, item_price_pifa, item_no } = goodsInfo;
  const toItemDetail = (): void => {
    videoControls.stopPlayingVideo();
    openGoods(goodsInfo);
  };
  const onUpload = (): Promise<void> => {
    videoControls.stopPlayingVideo();
    return showUploadSheet(gid);
  };
  return (
    <PressRow
      aria-label={`宝贝 ${[item_no, item_title].filter(Boolean).join(' ')}`}
      onPress={toItemDetail}
      style={styles.strip}
    >
      <ImageExtra source={item_pic_url} resizeMode="cover" style={styles.picture} />
      <View style={styles.words}>
        <Text aria-hidden numberOfLines={2} style={styles.title}>
          {item_no}
          {Boolean(item_no) && <Text style={styles.divider}> | </Text>}
          {item_title}
        </Text>
        <View style={styles.foot}>
          <PriceFigure price={item_price_pifa} />
          <View style={styles.buttons}>
            <PressArea hitSlop={slop} onPress={onUpload} style={styles.button}>
              <Text style={styles.name}>上传</Text>
            </PressArea>
            <PressArea hitSlop={slop} onPress={toItemDetail} style={[styles.button, styles.buy]}>
              <Text style={[styles.name, styles.buyName]}>购买</Text>
            </PressArea>
          </View>
        </View>
      </View>
    </PressRow>
  );
};

const PICTURE = Theme.halfIfEnlarged(64);

const styles = Theme.createStyle({
  strip: {
    minHeight: 88,
    flexDirection: 'row',
    marginTop: 12,
    padding: 12,
    borderRadius: 4,
    backgroundColor: Theme.color_background_gray,
  },
  picture: { width: PICTURE, height: PICTURE, borderRadius: 4 },
  words: { flex: 1, justifyContent: 'space-between', marginLeft: 10 },
  title: { fontSize: 14, lineHeight: 18, color: Theme.color_base_ },
  divider: { color: '#CCCCCC' },
  foot: { flexDirection: 'row', flexWrap: Theme.rowWrap, alignItems: 'center', justifyContent: 'space-between' },
  buttons: { flexDirection: 'row', gap: 8 },
  button: {
    width: 40,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: Theme.color_base,
    borderRadius: 4,
    backgroundColor: Theme.color_background,
  },
  buy: { borderColor: Theme.color_theme },
  name: { fontSize: 12, lineHeight: 16, fontWeight: '600', color: Theme.color_base_ },
  buyName: { color: Theme.color_theme },
});
