import { View } from 'react-native';
import type { VideoExtendInfo } from '@/framework/api/records/post';
import { Navigator } from '@/framework/navigation/Navigator';
import { grid, NewsMediaTile, NewsUploadTile } from './NewsMediaTile';
import { getOrderKey, toggle } from './selection';

interface Props {
  /** First those that were uploaded here. */
  videos: readonly VideoExtendInfo[];
  chosen: readonly string[];
  onUpload: () => Promise<void>;
}

/** The videos that may go into the post, of which one can. */
export const NewsVideoPicker = ({ videos, chosen, onUpload }: Props) => {
  const open = (initIndex: number): void =>
    Navigator.to('ROUTES_NEWS_EDIT_GOOD_IMAGE_SWIPER', {
      imgUrls: videos.map(({ video_img_url }) => ({ url: video_img_url })),
      type: 'video',
      videoUrls: videos.map(({ video_url }) => video_url),
      initIndex,
      noOrder: true,
    });
  return (
    <View style={grid}>
      <NewsUploadTile onPress={onUpload} />
      {videos.map(({ video_url, video_img_url }, index) => (
        <NewsMediaTile
          key={video_url}
          imgUrl={video_img_url}
          label={`视频${index + 1}`}
          orderKey={getOrderKey(chosen, video_url)}
          onlySelected
          disabled={chosen.length > 0 && !chosen.includes(video_url)}
          onPress={() => toggle('video', video_url)}
          onLongPress={() => open(index)}
        />
      ))}
    </View>
  );
};
