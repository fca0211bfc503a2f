import { View } from 'react-native';
import { SafeStateComp } from '@/components/base/SafeStateComp';
import * as Theme from '@/components/theme/Theme';
import { VideoPlayer } from '@/components/video-player/VideoPlayer';
import type { LiveStatus } from '@/framework/api/records/live';
import { liveItemStatus } from '@/framework/config/enums/messages';
import { Store } from '@/framework/store/Store';
import { monotonicNow } from '@/platform/monotonicClock';
import { AnchorAway } from './overlay/AnchorAway';
import { CommentInput } from './overlay/CommentInput';
import { LiveOverlay } from './overlay/LiveOverlay';
import { isAppActive, phoneStateKeys } from './PhoneStateWatcher';
import type { RoomChat } from './RoomChat';
import { RoomPager } from './RoomPager';
import { streamUrl, type PlayedRoom } from './roomStatus';
import type { Playhead, Stage } from './Stage';
import { StreamWatchdog } from './StreamWatchdog';

interface Props {
  room: PlayedRoom;
  status?: LiveStatus;
  isSmall: boolean;
  chat: RoomChat;
  playhead: Playhead;
  onError: () => void;
  onLike: () => void;
}

interface State {
  paused: boolean;
  showTextinput: boolean;
  textInputValue: string;
  /** Counts restarts of the stream: a new number mounts a new player. */
  streamRun: number;
}

const { onLine, dropline } = liveItemStatus;

/** Milliseconds after which a stream that stood still has to be loaded again. */
const STALE = 10_000;

/** The video of a room that is on air, and over it what people do there. */
@Store.connect(...phoneStateKeys)
export class LiveStage extends SafeStateComp<Props, State> implements Stage {
  override state: State = {
    paused: this.props.playhead.isPaused,
    showTextinput: false,
    textInputValue: this.props.chat.draft,
    streamRun: 0,
  };

  private watchdog = new StreamWatchdog(() => this.props.onError());
  private isWatching = false;
  private isAudible = true;
  /** Since when another video has had the sound. */
  private silentSince = 0;

  override componentDidMount(): void {
    this.updateWatchdog();
  }

  override componentDidUpdate(): void {
    const { playhead, chat, isSmall } = this.props;
    playhead.isPaused = this.state.paused;
    chat.draft = this.state.textInputValue;
    if (isSmall && this.state.showTextinput) this.setStateSafely({ showTextinput: false });
    this.updateWatchdog();
  }

  override componentWillUnmount(): void {
    super.componentWillUnmount();
    this.watchdog.stop();
  }

  /** The stream stops in the background. */
  private get hasVideo(): boolean {
    return this.props.status === onLine && isAppActive();
  }

  private updateWatchdog(): void {
    const isWatching = this.hasVideo && this.isAudible && !this.state.paused;
    if (isWatching === this.isWatching) return;
    this.isWatching = isWatching;
    if (isWatching) this.watchdog.begin();
    else this.watchdog.stop();
  }

  pause = (): void => this.setStateSafely({ paused: true });

  closeOverlay = (): boolean => {
    const { showTextinput } = this.state;
    this.setStateSafely({ showTextinput: false });
    return showTextinput;
  };

  private beginStream = (): void => this.setStateSafely({ paused: false, streamRun: this.state.streamRun + 1 });

  private onAudioFocusChange = (isAudible: boolean): void => {
    this.isAudible = isAudible;
    const isStale = isAudible && this.silentSince > 0 && monotonicNow() - this.silentSince > STALE;
    this.silentSince = isAudible ? 0 : monotonicNow();
    if (isStale) this.beginStream();
    else this.updateWatchdog();
  };

  private onWrite = (): void => this.setStateSafely({ showTextinput: true });

  private onSendComment = (text: string): void => {
    if (this.props.chat.sendComment(text)) this.setStateSafely({ textInputValue: '', showTextinput: false });
  };

  override render() {
    const { room, status, isSmall, chat, onError, onLike } = this.props;
    const { paused, showTextinput, textInputValue, streamRun } = this.state;
    return (
      <>
        <View style={Theme.absoluteFillObject}>
          {this.hasVideo && (
            <VideoPlayer
              key={streamRun}
              source={{ uri: streamUrl(room, status) }}
              poster={room.img}
              resizeMode="cover"
              controls={false}
              paused={paused}
              onPlay={this.beginStream}
              onPause={this.pause}
              onAudioFocusChange={this.onAudioFocusChange}
              onError={onError}
              onProgress={({ currentTime }) => this.watchdog.onProgress(currentTime)}
            />
          )}
        </View>
        {status === dropline && <AnchorAway isSmall={isSmall} />}
        {!isSmall && (
          <RoomPager canTurn>
            <LiveOverlay {...{ room, chat, paused, onLike }} onPlay={this.beginStream} onWrite={this.onWrite} />
          </RoomPager>
        )}
        {!isSmall && showTextinput && (
          <CommentInput
            value={textInputValue}
            onChange={(text) => this.setStateSafely({ textInputValue: text })}
            onSubmit={this.onSendComment}
            onClose={this.closeOverlay}
          />
        )}
      </>
    );
  }
}
