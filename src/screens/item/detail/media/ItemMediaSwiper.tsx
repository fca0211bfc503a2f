/*
 * Shows a goods' video and pictures as the pages of one swiper, with badges, tabs and a save
 * button on top. If there is a video, its poster comes before the pictures, and the page number
 * decides what is shown and saved. Pressing play either swaps the poster for the player or hands
 * the video to `playCompatible`. The end of the video, its exit button or a swipe to another page
 * brings the poster back, and the things on top are hidden while the player is shown.
 */
import { useEffect, useRef, useState, type Ref } from 'react';
import { Image, View } from 'react-native';
import { Deferred } from '@/components/base/Deferred';
import { Swiper, type SwiperHandle } from '@/components/swiper/Swiper';
import * as Theme from '@/components/theme/Theme';
import { ImageViewer } from '@/components/viewer/ImageViewer';
import vignette from '@/components/vosk-img/bottom_vignette.png';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import type { LoadedGoods } from '@/utils/item/LoadedGoods';
import { playCompatible } from '@/utils/video/VideoUtils';
import { RoundButton } from '../parts/RoundButton';
import { ItemVideoPlayer, type ItemVideoPlayerHandle } from './ItemVideoPlayer';
import { MediaBadges } from './MediaBadges';
import { MEDIA_HEIGHT } from './mediaHeight';
import { MediaPage } from './MediaPage';
import { MediaPagination } from './MediaPagination';
import { savePictures, saveVideo, type VideoData } from './saveMedia';
import { GLYPHS } from '@/components/icon/GLYPHS';

interface Props {
  /** Addresses of the pictures. */
  list: readonly string[];
  /**
   * Without it there is no poster, and page 0 is the first picture.
   */
  videoData?: VideoData;
  itemInfo: Partial<LoadedGoods>;
  /** The picture of the card that was tapped. */
  itemImg?: string;
  /**
   * Filled only while the player is mounted, which is not the case as long as the poster shows.
   */
  getVideoRef?: Ref<ItemVideoPlayerHandle>;
}

/** The status bar's white icons lie directly on the picture; Android draws its own shade behind them. */
const hasWhiteSigns = Theme.isIOS;

/** The goods' video and pictures. */
export const ItemMediaSwiper = (props: Props) => {
  const { list, videoData, itemInfo, itemImg, getVideoRef } = props;
  const swiper = useRef<SwiperHandle>(null);
  const [page, setPage] = useState(0);
  const [isShowVideo, setShowVideo] = useState(false);
  // `isShowVideo` alone isn't enough: it could still be true after the video data has gone.
  const isPlaying = Boolean(videoData) && isShowVideo;
  // An empty poster address falls back to the first picture. The array has exactly one entry for a
  // video, even if both are missing, so its length can be used to count.
  const posters = videoData ? [videoData.video_img || list[0] || ''] : [];
  // With a video, page 2 is picture 2; without one, page 2 is picture 3.
  const urls = [...posters, ...list];

  // The goods' own pictures have taken the place of the card's.
  const shownCount = useRef(urls.length);
  // Does nothing on the first run, as the counts are equal. When a video joins three pictures the
  // count goes from 3 to 4 and every picture moves by one page, so the swiper returns to the
  // start.
  useEffect(() => {
    if (shownCount.current !== urls.length) swiper.current?.goTo(0, false);
    shownCount.current = urls.length;
  }, [urls.length]);

  const onVideoEnd = (): void => setShowVideo(false);
  const onVideoPlay = (): void => {
    if (!videoData) return;
    // Read at each press, so a changed setting counts at once. The compatible way leaves
    // `isShowVideo` false, and the poster stays.
    if (Store.get(STATEKEYS.VIDEO_PLAY_COMPATIBLE)) playCompatible(videoData.video_url, videoData.video_img);
    else setShowVideo(true);
  };
  const onPageChange = (next: number): void => {
    setPage(next);
    // Swiping away takes the player off the page, so the video doesn't play on unseen.
    if (next !== 0) onVideoEnd();
  };
  const download = (): void => {
    // On the poster's page the video is saved; on any other page the whole list of pictures, not
    // just the current one.
    if (videoData && page === 0) saveVideo(videoData, itemInfo);
    else savePictures(list, itemInfo);
  };

  /** A page like the others, so that it can be swiped away. */
  const renderVideo = (video: VideoData) => (
    <ItemVideoPlayer
      key="video"
      ref={getVideoRef}
      videoUrl={video.video_url}
      videoImg={video.video_img}
      onVideoEnd={onVideoEnd}
      onDownload={() => saveVideo(video)}
    />
  );

  return (
    <View style={styles.area}>
      <Swiper
        ref={swiper}
        onPageChange={onPageChange}
        style={styles.area}
        pages={urls.map((url, index) => {
          const ownVideo = index === 0 ? videoData : undefined;
          // The player has its own key, so React mounts it anew each time instead of reusing the
          // poster's page.
          if (ownVideo && isShowVideo) return renderVideo(ownVideo);
          return (
            <MediaPage
              key={index}
              url={url}
              label={ownVideo ? '宝贝视频' : `宝贝图片 ${index + 1 - posters.length}`}
              isFromCard={url === itemImg}
              onPress={() => ImageViewer.open({ imageUrls: urls.map((one) => ({ url: one })), index })}
              onPlay={ownVideo && onVideoPlay}
            />
          );
        })}
      />
      {hasWhiteSigns && (
        <View pointerEvents="none" style={styles.shade}>
          <Image source={vignette} resizeMode="stretch" style={styles.vignette} />
        </View>
      )}
      {!isPlaying && urls.length > 0 && (
        <Deferred>
          <MediaBadges goods={itemInfo} />
          <MediaPagination
            page={page}
            pictureCount={list.length}
            hasVideo={Boolean(videoData)}
            onPress={(next) => swiper.current?.goTo(next)}
          />
          <RoundButton
            label={videoData && page === 0 ? '保存视频' : '保存图片'}
            icon={GLYPHS.download}
            onPress={download}
            style={styles.download}
          />
        </Deferred>
      )}
    </View>
  );
};

/**
 * The half turn of `shade` brings the lower edge of the vignette to the top of the picture.
 */
const styles = Theme.createStyle({
  area: { width: Theme.SCREEN_WIDTH, height: MEDIA_HEIGHT, backgroundColor: Theme.companions.picture_ground },
  shade: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: Theme.SCREEN_WIDTH,
    height: 96,
    opacity: 0.65,
    transform: [{ rotate: '180deg' }],
  },
  vignette: { width: '100%', height: '100%' },
  download: { position: 'absolute', right: 10, bottom: 18 },
});
