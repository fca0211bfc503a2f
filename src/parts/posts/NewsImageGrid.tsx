import { View } from 'react-native';
import { ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';
import { ImageViewer } from '@/components/viewer/ImageViewer';
import type { VideoControls } from './VideoControls';

interface Props {
  imageList: readonly string[];
  videoControls: VideoControls;
}

const GAP = 5;
const WIDTH = Theme.SCREEN_WIDTH - 32;

const sideOf = (columns: number): number => Math.floor((WIDTH - GAP * (columns - 1)) / columns);

const columnsFor = (count: number): number => (count === 1 ? 1 : count === 4 ? 2 : 3);

/** The pictures of a post: one over the whole width, four in a square, others in rows of three. */
export const NewsImageGrid = ({ imageList, videoControls }: Props) => {
  const columns = columnsFor(imageList.length);
  const side = sideOf(columns);
  const open = (index: number): void => {
    videoControls.stopPlayingVideo();
    ImageViewer.open({ imageUrls: imageList.map((url) => ({ url })), index });
  };
  return (
    // Without the exact width, a rounding error of one pixel could push the last picture into the next row.
    <View style={[styles.grid, { width: side * columns + GAP * (columns - 1) }]}>
      {imageList.map((url, index) => (
        <ImageExtra
          key={index}
          source={url}
          resizeMode="cover"
          label={`图片 ${index + 1}`}
          onPress={() => open(index)}
          style={[styles.picture, { width: side, height: side }]}
        />
      ))}
    </View>
  );
};

const styles = Theme.createStyle({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  picture: { borderRadius: 4 },
});
