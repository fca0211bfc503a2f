import { useEffect, useSyncExternalStore } from 'react';
import { View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';
import type { NewsPost } from '@/framework/api/records/post';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { playCompatible } from '@/utils/video/VideoUtils';
import { InlineVideo } from '../video/InlineVideo';
import type { VideoControls } from './VideoControls';
import { VIDEO_WIDTH, videoHeight } from './videoHeight';

interface Props {
  post: NewsPost;
  controls: VideoControls;
}

const Player = ({ post: { id, video_url, video_img }, controls, isPaused }: Props & { isPaused: boolean }) => {
  useEffect(() => () => controls.closePlayer(id), [controls, id]);
  return (
    <InlineVideo
      url={video_url}
      poster={video_img}
      paused={isPaused}
      onPlay={() => controls.play(id)}
      onPause={controls.stopPlayingVideo}
      onEnd={() => controls.closePlayer(id)}
    />
  );
};

/** The video of a post: its poster, and a player after a tap. */
export const PostVideo = ({ post, controls }: Props) => {
  const { id, video_url, video_img, video_resolution } = post;
  const state = useSyncExternalStore(controls.subscribe, () => controls.getState(id));
  const size = { width: VIDEO_WIDTH, height: videoHeight(video_resolution) };
  const play = (): void => {
    if (!Store.get(STATEKEYS.VIDEO_PLAY_COMPATIBLE)) return controls.play(id);
    controls.stopPlayingVideo();
    return playCompatible(video_url, video_img);
  };
  return (
    <View style={[styles.frame, size]}>
      {state ? (
        <Player key={id} post={post} controls={controls} isPaused={state === 'paused'} />
      ) : (
        <PressArea aria-label="播放视频" pressedOpacity={Theme.press.card} onPress={play} style={styles.poster}>
          <ImageExtra source={video_img} resizeMode="cover" style={size} />
          <View style={styles.button}>
            <ZIcon type={GLYPHS.play} size={26} color={Theme.color_background} />
          </View>
        </PressArea>
      )}
    </View>
  );
};

const styles = Theme.createStyle({
  frame: { overflow: 'hidden', borderRadius: 3, backgroundColor: '#000000' },
  poster: { ...Theme.absoluteFillObject, alignItems: 'center', justifyContent: 'center' },
  button: {
    position: 'absolute',
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    backgroundColor: Theme.mask_color,
  },
});
