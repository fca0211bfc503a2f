import { memo } from 'react';
import { Image, Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { HorizontalScroll } from '@/components/list/HorizontalScroll';
import * as Theme from '@/components/theme/Theme';
import type { PixelSize } from '@/platform/pictureEditor';
import type { Box } from '@/utils/image/cropGeometry';

interface Props {
  uri: string;
  /** In pixels. */
  size: PixelSize;
  /** Parts to search; the first entry shows the whole picture. */
  regions: readonly Box[];
  /** 0: the whole picture; -1: none of them. */
  chosen: number;
  onChoose: (index: number) => void;
}

const THUMB_SIZE = 47;

/** The picture, moved and enlarged until the tile shows all of the part. */
const Part = ({ uri, size, box: [x1, y1, x2, y2] }: { uri: string; size: PixelSize; box: Box }) => {
  const scale = THUMB_SIZE / Math.max(x2 - x1, y2 - y1);
  const crop = {
    width: size.width * scale,
    height: size.height * scale,
    left: THUMB_SIZE / 2 - ((x1 + x2) / 2) * scale,
    top: THUMB_SIZE / 2 - ((y1 + y2) / 2) * scale,
  };
  return <Image source={{ uri }} style={[styles.picture, crop]} />;
};

/** "选择搜索区域": the whole picture, and each thing that was found in it. */
export const RegionStrip = memo(function RegionStrip({ uri, size, regions, chosen, onChoose }: Props) {
  const whole: Box = [0, 0, size.width, size.height];
  return (
    <View style={styles.strip}>
      <Text style={styles.title}>选择搜索区域</Text>
      <HorizontalScroll role="radiogroup" contentContainerStyle={styles.row}>
        {[whole, ...regions].map((box, index) => (
          <PressArea
            key={box.join()}
            role="radio"
            aria-checked={index === chosen}
            aria-label={index === 0 ? '整张图片' : `区域${index}`}
            hitSlop={4}
            onPress={() => onChoose(index)}
            style={[styles.tile, index === chosen && styles.chosen]}
          >
            <Part uri={uri} size={size} box={box} />
          </PressArea>
        ))}
      </HorizontalScroll>
    </View>
  );
});

const styles = Theme.createStyle({
  strip: { height: 83, paddingHorizontal: 12 },
  title: { marginBottom: 8, fontSize: 12, lineHeight: 18, color: Theme.color_background },
  row: { gap: 6 },
  tile: {
    width: THUMB_SIZE,
    height: THUMB_SIZE,
    overflow: 'hidden',
    borderRadius: 4,
    borderWidth: 1,
    borderColor: 'transparent',
  },
  chosen: { borderColor: Theme.color_theme },
  picture: { position: 'absolute' },
});
