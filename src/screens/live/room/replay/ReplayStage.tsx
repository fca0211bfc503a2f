import { createRef } from 'react';
import { View } from 'react-native';
import { SafeStateComp } from '@/components/base/SafeStateComp';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';
import { VideoPlayer } from '@/components/video-player/VideoPlayer';
import { Store } from '@/framework/store/Store';
import type { VideoProgress } from '@/platform/video';
import type { CommentLog } from '../CommentLog';
import { LiveCommentList } from '../overlay/LiveCommentList';
import { LiveModelInfo } from '../overlay/LiveModelInfo';
import { LiveRoomHeader } from '../overlay/LiveRoomHeader';
import { PlayButton } from '../overlay/PlayButton';
import { isAppActive, phoneStateKeys } from '../PhoneStateWatcher';
import { RoomPager } from '../RoomPager';
import type { PlayedRoom } from '../roomStatus';
import type { Playhead, Stage } from '../Stage';
import { LiveReplayFooter } from './LiveReplayFooter';
import type { ReplayComments } from './ReplayComments';
import { RateMenu } from './RateMenu';

interface Props {
  room: PlayedRoom;
  isSmall: boolean;
  /** Those on the screen. */
  comments: CommentLog;
  /** All that were made during the show. */
  replayComments: ReplayComments;
  playhead: Playhead;
  onError: () => void;
}

interface State {
  paused: boolean;
  rate: number;
  seeking: boolean;
  /** In seconds; 0 until the video is there. */
  duration: number;
  showRate: boolean;
}

/** The video of a recorded room, and over it what people do there. */
@Store.connect(...phoneStateKeys)
export class ReplayStage extends SafeStateComp<Props, State> implements Stage {
  override state: State = {
    paused: this.props.playhead.isPaused,
    rate: this.props.playhead.rate,
    seeking: false,
    duration: 0,
    showRate: false,
  };

  private video = createRef<VideoPlayer>();
  private footer = createRef<LiveReplayFooter>();
  /** It plays on in the background, but phones let none begin there. */
  private wasSeen = isAppActive();

  override componentDidUpdate(): void {
    const { playhead } = this.props;
    playhead.isPaused = this.state.paused;
    playhead.rate = this.state.rate;
    this.wasSeen ||= isAppActive();
  }

  pause = (): void => this.setStateSafely({ paused: true });
  private resume = (): void => this.setStateSafely({ paused: false });

  closeOverlay = (): boolean => {
    const { showRate } = this.state;
    this.setStateSafely({ showRate: false });
    return showRate;
  };

  private onTogglePlay = (): void => {
    if (!this.closeOverlay()) this.setStateSafely({ paused: !this.state.paused });
  };

  private onLoad = ({ duration }: { duration: number }): void => {
    this.setStateSafely({ duration });
    const { time } = this.props.playhead;
    if (time > 0) this.video.current?.seekTo(time);
  };

  private onProgress = (progress: VideoProgress): void => {
    // Phones tell the time of a video that they are still loading, too: it would overwrite where it resumes.
    if (this.state.duration === 0) return;
    const { playhead, comments, replayComments } = this.props;
    playhead.time = progress.currentTime;
    this.footer.current?.onProgress(progress);
    comments.addMsg(replayComments.at(progress.currentTime));
  };

  private onEnd = (): void => {
    this.pause();
    this.seekTo(0);
  };

  private seekTo = (seconds: number): void => {
    this.props.playhead.time = seconds;
    this.video.current?.seekTo(seconds);
    this.footer.current?.onProgress({ currentTime: seconds, playableDuration: seconds });
    this.props.comments.clean();
  };

  private renderOverlay() {
    const { room, comments } = this.props;
    const { paused, rate, duration, showRate } = this.state;
    return (
      <>
        <PressArea
          aria-label={paused ? '播放' : '暂停'}
          pressedOpacity={1}
          onPress={this.onTogglePlay}
          style={Theme.absoluteFillObject}
        />
        {paused && <PlayButton />}
        <LiveRoomHeader />
        <LiveModelInfo models={room.model_list} />
        <View pointerEvents="box-none" style={styles.foot}>
          <LiveCommentList log={comments} onPress={this.onTogglePlay} />
          <LiveReplayFooter
            ref={this.footer}
            liveDetail={room}
            isRateOpen={showRate}
            {...{ duration, rate }}
            onSeekStart={() => this.setStateSafely({ seeking: true })}
            onSeekEnd={() => this.setStateSafely({ seeking: false })}
            seekTo={this.seekTo}
            onEnd={this.onEnd}
            toggleRate={() => this.setStateSafely({ showRate: !showRate })}
          />
        </View>
        {showRate && (
          <RateMenu rate={rate} onSelectRate={(chosen) => this.setStateSafely({ rate: chosen, showRate: false })} />
        )}
      </>
    );
  }

  override render() {
    const { room, isSmall, onError } = this.props;
    const { paused, rate, seeking, duration } = this.state;
    return (
      <>
        <View style={Theme.absoluteFillObject}>
          {(this.wasSeen || isAppActive()) && (
            <VideoPlayer
              ref={this.video}
              source={{ uri: room.playback_url }}
              poster={room.img}
              resizeMode="cover"
              controls={false}
              playInBackground
              {...{ paused, rate, onError }}
              onPlay={this.resume}
              onPause={this.pause}
              onLoad={this.onLoad}
              onEnd={this.onEnd}
              onProgress={this.onProgress}
            />
          )}
        </View>
        {!isSmall && <RoomPager canTurn={!seeking}>{duration > 0 && this.renderOverlay()}</RoomPager>}
      </>
    );
  }
}

const styles = Theme.createStyle({
  foot: { flex: 1, justifyContent: 'flex-end' },
});
