import { useEffect, useState } from 'react';
import { Animated, Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { ImageExtra } from '@/components/image/ImageExtra';
import { hasNativeDriver } from '@/components/overlay/motion';
import * as Theme from '@/components/theme/Theme';
import type { VideoGoods } from '@/framework/api/records/video';
import { GoodsPrice } from '@/parts/goods/GoodsPrice';
import { videoName } from './videoName';

interface Props {
  video: VideoGoods;
  onPress: () => void;
  onClose: () => void;
}

/** Offers the goods to those who watch for longer. */
export const SameGoodsCard = ({ video, onPress, onClose }: Props) => {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(opacity, { toValue: 1, duration: 300, useNativeDriver: hasNativeDriver }).start();
  }, [opacity]);
  return (
    <Animated.View style={[styles.card, { opacity }]}>
      <View style={styles.head}>
        <Text numberOfLines={Theme.nameLines} style={styles.headText}>
          视频中同款商品
        </Text>
        <PressArea aria-label="关闭" onPress={onClose} style={styles.close}>
          <ZIcon type={GLYPHS.closeCard} size={14} color={Theme.color_secondary} />
        </PressArea>
      </View>
      <PressArea pressedOpacity={Theme.press.card} onPress={onPress} style={styles.goods}>
        {!Theme.isEnlarged && <ImageExtra source={video.item_pic_url} resizeMode="cover" style={styles.picture} />}
        <View style={styles.words}>
          <Text numberOfLines={2} style={Theme.commonStyles.desc_title}>
            {videoName(video)}
          </Text>
          <GoodsPrice goods={video} />
        </View>
      </PressArea>
    </Animated.View>
  );
};

const styles = Theme.createStyle({
  card: {
    position: 'absolute',
    left: 16,
    bottom: 16,
    width: Theme.SCREEN_WIDTH - 93,
    height: 122,
    borderRadius: 8,
    backgroundColor: Theme.color_background,
  },
  head: { height: 36, paddingLeft: 12, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  headText: { ...Theme.commonStyles.font_tip_sm, flexShrink: 1 },
  close: { width: Theme.isEnlarged ? 30 : 44, height: 36, alignItems: 'center', justifyContent: 'center' },
  goods: { flexDirection: 'row', paddingHorizontal: 12, columnGap: 10 },
  picture: { width: 72, height: 72, borderRadius: 4 },
  words: { flex: 1, height: 72, justifyContent: 'space-between' },
});
