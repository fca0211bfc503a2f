import type { RefObject } from 'react';
import { View } from 'react-native';
import { PressArea } from '../../../../components/form/PressArea';
import * as Theme from '../../../../components/theme/Theme';
import type { LiveRoom } from '../../../../framework/api/records/live';
import type { CommentLog } from '../CommentLog';
import { LiveCommentList } from '../overlay/LiveCommentList';
import { LiveModelInfo } from '../overlay/LiveModelInfo';
import { LiveRoomHeader } from '../overlay/LiveRoomHeader';
import { PlayButton } from '../overlay/PlayButton';
import { LiveReplayFooter } from './LiveReplayFooter';
import { RateMenu } from './RateMenu';

interface Props {
  room: LiveRoom;
  paused: boolean;
  duration: number;
  rate: number;
  showRate: boolean;
  comments: CommentLog;
  footer: RefObject<LiveReplayFooter | null>;
  onTogglePlay: () => void;
  onSeekStart: () => void;
  onSeekEnd: () => void;
  seekTo: (seconds: number) => void;
  onEnd: () => void;
  toggleRate: () => void;
  onSelectRate: (rate: number) => void;
}

/** What lies over the video of a recorded show. */
export const ReplayOverlay = (props: Props) => {
  const { room, paused, duration, rate, showRate, comments, footer, onTogglePlay, onSelectRate } = props;
  const { onSeekStart, onSeekEnd, seekTo, onEnd, toggleRate } = props;
  return (
    <>
      <PressArea
        aria-label={paused ? '播放' : '暂停'}
        pressedOpacity={1}
        onPress={onTogglePlay}
        style={styles.picture}
      />
      {paused && <PlayButton />}
      <LiveRoomHeader />
      <LiveModelInfo models={room.model_list} />
      <View pointerEvents="box-none" style={styles.foot}>
        <LiveCommentList log={comments} onPress={onTogglePlay} />
        <LiveReplayFooter
          ref={footer}
          liveDetail={room}
          isRateOpen={showRate}
          {...{ duration, rate, onSeekStart, onSeekEnd, seekTo, onEnd, toggleRate }}
        />
      </View>
      {showRate && <RateMenu rate={rate} onSelectRate={onSelectRate} />}
    </>
  );
};

const styles = Theme.createStyle({
  picture: Theme.absoluteFillObject,
  foot: { flex: 1, justifyContent: 'flex-end' },
});
