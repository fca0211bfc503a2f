import { useRef, useState, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { PlaceholderButton } from '@/components/page/Placeholder';
import * as Theme from '@/components/theme/Theme';
import { VideoPlayer } from '@/components/video-player/VideoPlayer';
import type { VideoFailure } from '@/platform/video';
import { playCompatible, SHOULD_CHECK_VIDEO_COMPATIBLE } from '@/utils/video/VideoUtils';

interface Props {
  url: string;
  /** Shown until the video's first frame. */
  poster?: string;
  paused: boolean;
  onPlay: () => void;
  onPause: () => void;
  onEnd: () => void;
  /** Shown at the top together with the player's controls, and after a failure. */
  topControls?: ReactNode;
}

const CONTROL_TIMEOUT = 3000;

/** Players report their errors in English, which isn't shown. */
const reasonOf = ({ error: { extra } }: VideoFailure): string => (/\p{Script=Han}/u.test(extra) ? extra : '请稍后重试');

/** Plays a video in place of its poster, or shows why it can't be played. */
export const InlineVideo = ({ url, poster, paused, onPlay, onPause, onEnd, topControls }: Props) => {
  const [error, setError] = useState('');
  const player = useRef<VideoPlayer>(null);
  if (error) {
    return (
      <View style={styles.failed}>
        <Text style={styles.failure}>视频加载失败 - {error}</Text>
        <PlaceholderButton onPress={() => setError('')}>重新加载</PlaceholderButton>
        {SHOULD_CHECK_VIDEO_COMPATIBLE && (
          <PlaceholderButton onPress={() => playCompatible(url, poster)}>兼容模式播放</PlaceholderButton>
        )}
        {topControls && <View style={styles.corner}>{topControls}</View>}
      </View>
    );
  }
  const fullScreen = async (): Promise<void> => {
    try {
      await player.current?.player.ref.current?.presentFullscreenPlayer();
    } catch (failure) {
      console.log('全屏播放失败', failure);
    }
  };
  return (
    <VideoPlayer
      ref={player}
      source={{ uri: url }}
      poster={poster}
      paused={paused}
      controlTimeout={CONTROL_TIMEOUT}
      topControls={topControls}
      onPlay={onPlay}
      onPause={onPause}
      onEnd={onEnd}
      onError={(failure) => setError(reasonOf(failure))}
      onEnterFullscreen={() => void fullScreen()}
      onExitFullscreen={() => void player.current?.player.ref.current?.dismissFullscreenPlayer()}
    />
  );
};

const styles = Theme.createStyle({
  failed: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#000000' },
  failure: { ...Theme.commonStyles.white_text, marginBottom: 8 },
  corner: { position: 'absolute', top: 0, right: 0 },
});
