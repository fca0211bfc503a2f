import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { Text, View } from 'react-native';
import { PressArea } from '../../../../components/form/PressArea';
import { PlaceholderButton } from '../../../../components/page/Placeholder';
import * as Theme from '../../../../components/theme/Theme';
import { VideoPlayer } from '../../../../components/video-player/VideoPlayer';
import type { VideoFailure } from '../../../../platform/video';
import { isValidVideo } from '../../../../utils/validators/Validators';
import { playCompatible, SHOULD_CHECK_VIDEO_COMPATIBLE } from '../../../../utils/video/VideoUtils';
import { RoundButton } from '../parts/RoundButton';
import { MEDIA_HEIGHT } from './mediaHeight';
import { GLYPHS } from '../../../../components/icon/GLYPHS';

export interface ItemVideoPlayerHandle {
  playVideo: () => void;
  stopVideo: () => void;
}

interface Props {
  ref?: Ref<ItemVideoPlayerHandle>;
  videoUrl: string;
  videoImg?: string;
  /** The poster comes back. */
  onVideoEnd: () => void;
  onDownload: () => void;
}

const CONTROL_TIMEOUT = 3000;

/** Players give their reasons in English. */
const reasonOf = ({ error: { extra } }: VideoFailure): string => (/\p{Script=Han}/u.test(extra) ? extra : '请稍后重试');

const ExitButton = ({ onPress }: { onPress: () => void }) => (
  <PressArea hitSlop={8} onPress={onPress} style={styles.exit}>
    <Text style={styles.exitText}>退出视频</Text>
  </PressArea>
);

/** Plays the goods' video in the place of its poster. */
export const ItemVideoPlayer = ({ ref, videoUrl, videoImg, onVideoEnd, onDownload }: Props) => {
  const [paused, setPaused] = useState(false);
  const [error, setError] = useState('');
  const player = useRef<VideoPlayer>(null);
  useImperativeHandle(ref, () => ({ playVideo: () => setPaused(false), stopVideo: () => setPaused(true) }), []);

  if (!isValidVideo(videoUrl)) return <View />;
  if (error) {
    return (
      <View style={[styles.player, styles.failed]}>
        <Text style={styles.failure}>视频加载失败 - {error}</Text>
        <PlaceholderButton onPress={() => setError('')}>重新加载</PlaceholderButton>
        {SHOULD_CHECK_VIDEO_COMPATIBLE && (
          <PlaceholderButton onPress={() => playCompatible(videoUrl, videoImg)}>兼容模式播放</PlaceholderButton>
        )}
        <View style={styles.corner}>
          <ExitButton onPress={onVideoEnd} />
        </View>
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
    <View style={styles.player}>
      <VideoPlayer
        ref={player}
        source={{ uri: videoUrl }}
        poster={videoImg}
        paused={paused}
        controlTimeout={CONTROL_TIMEOUT}
        topControls={<ExitButton onPress={onVideoEnd} />}
        onPlay={() => setPaused(false)}
        onPause={() => setPaused(true)}
        onEnd={onVideoEnd}
        onError={(failure) => setError(reasonOf(failure))}
        onEnterFullscreen={() => void fullScreen()}
        onExitFullscreen={() => void player.current?.player.ref.current?.dismissFullscreenPlayer()}
      />
      <RoundButton label="保存视频" icon={GLYPHS.download} onPress={onDownload} style={styles.download} />
    </View>
  );
};

const styles = Theme.createStyle({
  player: {
    width: Theme.SCREEN_WIDTH,
    height: MEDIA_HEIGHT,
    backgroundColor: '#000000',
  },
  failed: { alignItems: 'center', justifyContent: 'center' },
  failure: { ...Theme.commonStyles.white_text, marginBottom: 8 },
  corner: { position: 'absolute', top: 0, right: 0 },
  exit: {
    alignSelf: 'flex-end',
    marginTop: Theme.TOP_OFFSET + 50,
    marginRight: 16,
    paddingHorizontal: 12,
    borderRadius: 14,
    backgroundColor: Theme.mask_color,
  },
  exitText: { ...Theme.commonStyles.desc_text_white, lineHeight: 28, fontWeight: '600' },
  download: { position: 'absolute', right: 10, bottom: 50 },
});
