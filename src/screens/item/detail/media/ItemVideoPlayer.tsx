/*
 * Plays one video at the size of the media area, with an exit button among the controls and a save
 * button on top. Whether it is paused is kept here and changed from two sides: by the parent
 * through the ref, and by the video's own play and pause events. The end of the video and the exit
 * button both call `onVideoEnd`, and it is up to the parent to remove the player.
 */
import { useImperativeHandle, useState, type Ref } from 'react';
import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import * as Theme from '@/components/theme/Theme';
import { InlineVideo } from '@/parts/video/InlineVideo';
import { isValidVideo } from '@/utils/validators/Validators';
import { RoundButton } from '../parts/RoundButton';
import { MEDIA_HEIGHT } from './mediaHeight';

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

const ExitButton = ({ onPress }: { onPress: () => void }) => (
  <PressArea hitSlop={8} onPress={onPress} style={styles.exit}>
    <Text style={styles.exitText}>退出视频</Text>
  </PressArea>
);

/** Plays the goods' video in the place of its poster. */
export const ItemVideoPlayer = ({ ref, videoUrl, videoImg, onVideoEnd, onDownload }: Props) => {
  // Starts unpaused, so the video plays as soon as the player is mounted.
  const [paused, setPaused] = useState(false);
  // The handle is made once; that is enough, because React keeps `setPaused` the same for the
  // component's life.
  useImperativeHandle(ref, () => ({ playVideo: () => setPaused(false), stopVideo: () => setPaused(true) }), []);

  // Must stay below the hooks, which React needs to run in the same order on every render.
  if (!isValidVideo(videoUrl)) return <View />;
  return (
    <View style={styles.player}>
      <InlineVideo
        url={videoUrl}
        poster={videoImg}
        paused={paused}
        topControls={<ExitButton onPress={onVideoEnd} />}
        onPlay={() => setPaused(false)}
        onPause={() => setPaused(true)}
        onEnd={onVideoEnd}
      />
      <RoundButton label="保存视频" icon={GLYPHS.download} onPress={onDownload} style={styles.download} />
    </View>
  );
};

const styles = Theme.createStyle({
  player: { width: Theme.SCREEN_WIDTH, height: MEDIA_HEIGHT },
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
