import { createRef } from 'react';
import { Image, View, type GestureResponderEvent } from 'react-native';
import { SafeStateComp } from '@/components/base/SafeStateComp';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';
import { VideoPlayer } from '@/components/video-player/VideoPlayer';
import bottom_vignette from '@/components/vosk-img/bottom_vignette.png';
import type { VideoGoods } from '@/framework/api/records/video';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { openShop } from '@/parts/shop/openShop';
import type { VideoProgress } from '@/platform/video';
import { checkLogin } from '@/utils/user/checkLogin';
import { ensureLogin } from '@/utils/user/ensureLogin';
import { playCompatible } from '@/utils/video/VideoUtils';
import type { VideoMark } from '@/screens/video/list/VideoMark';
import { collect, like } from '@/screens/video/list/videoMarks';
import type { VideoList } from '@/screens/video/list/VideoPages';
import type { VideoSource } from '@/screens/video/list/videoLists';
import { pageActions } from '../pageKeys';
import type { PlayRules } from '../playRules';
import { VideoActions } from './VideoActions';
import { VideoPoster } from './VideoPoster';
import { VideoTitle } from './VideoTitle';
import { PlaybackError } from './PlaybackError';
import { findPlaybackError } from './findPlaybackError';
import { Hearts } from './Hearts';
import { openVideoGoods } from './openVideoGoods';
import { SameGoodsCard } from './SameGoodsCard';
import { DoubleTapDetector } from './DoubleTapDetector';
import { shouldOfferGoods, reportWatched } from './watching';
import { VideoPlayIcon } from './VideoPlayIcon';

interface Props extends PlayRules {
  /** The video's list, which holds its likes and favourites. */
  videos: VideoList;
  source?: VideoSource;
  data: VideoGoods;
  /** The page is visible and may play with sound. */
  isOn: boolean;
  /** False while the current video needs the bandwidth. A load that has started goes on. */
  canLoad: boolean;
  onProgress: (progress: VideoProgress) => void;
  /** Returns whether the next video plays. */
  onVideoEnd: () => boolean;
  onTurn: (step: 1 | -1) => void;
}

interface State {
  gid: VideoGoods['gid'];
  canPlay: boolean;
  hasLoad: boolean;
  paused: boolean;
  error: string;
  isGoodsCardDue: boolean;
  isGoodsCardClosed: boolean;
}

/**
 * One full-screen video of the pager with its actions. Pages are reused for other videos, because an
 * existing player starts much sooner.
 */
export class VideoGoodsPage extends SafeStateComp<Props, State> {
  static getDerivedStateFromProps(props: Props, state: State): Partial<State> | null {
    const { gid } = props.data;
    const canPlay = props.isOn && !props.needsDataConsent && !props.playVideoCompatible;
    const isOther = state.gid !== gid;
    const hasLoad = props.canLoad || (!isOther && state.hasLoad);
    if (!isOther && state.canPlay === canPlay) return state.hasLoad === hasLoad ? null : { hasLoad };
    const change = { gid, canPlay, hasLoad, paused: !(canPlay && props.autoPlays) };
    return isOther ? { ...change, error: '', isGoodsCardDue: false, isGoodsCardClosed: false } : change;
  }

  override state = {
    gid: 0,
    canPlay: false,
    hasLoad: false,
    paused: true,
    error: '',
    isGoodsCardDue: false,
    isGoodsCardClosed: false,
  } as State;

  private player = createRef<VideoPlayer>();
  private hearts = createRef<Hearts>();
  private taps = new DoubleTapDetector();

  override componentDidUpdate(last: Props): void {
    const { data, isOn, isOffline } = this.props;
    if (last.data.gid !== data.gid || last.isOn !== isOn) this.taps.cancel();
    // Retries failed videos when the network is back.
    if (last.isOffline && !isOffline && this.state.error) this.onReset();
  }

  override componentWillUnmount(): void {
    super.componentWillUnmount();
    this.taps.cancel();
  }

  /** Does nothing while the page is hidden or the user hasn't agreed to use mobile data. */
  playVideo = (): void => this.setStateSafely(this.state.canPlay && { paused: false });

  onPause = (): void => this.setStateSafely({ paused: true });

  /** Prepares the page to be shown again from the start. */
  rewind = (): void => {
    this.player.current?.seekTo(0);
    this.setStateSafely({ isGoodsCardDue: false });
  };

  seekTo = (seconds: number): void => this.player.current?.seekTo(seconds);

  onReset = (): void => this.setStateSafely({ error: '' });

  toShopPage = (): void => {
    const { sid, shop_name } = this.props.data;
    this.onPause();
    openShop({ shop_name }, { id: sid });
  };

  private openGoods = (event: 'video_detail' | 'video_take'): void => {
    this.onPause();
    openVideoGoods(this.props.data, event);
  };

  private openDetail = (): void => this.openGoods('video_detail');
  private buy = (): void => this.openGoods('video_take');

  private share = async (): Promise<void> => {
    this.onPause();
    const { shareVideo } = await import('@/parts/share/shareVideo');
    await shareVideo(this.props.data);
  };

  private playInWebView = (): void => playCompatible(this.props.data.video_url, this.props.data.video_img);

  private toggle = async (mark: VideoMark): Promise<void> => {
    const { videos, data } = this.props;
    const isWanted = !mark.isSet(data);
    if (!(await checkLogin())) {
      this.onPause();
      if (!(await ensureLogin())) return;
    }
    mark.set(videos, data, isWanted);
  };

  private toggleCollect = (): Promise<void> => this.toggle(collect);
  private toggleLike = (): Promise<void> => this.toggle(like);

  private onScreenTouch = ({ nativeEvent }: GestureResponderEvent): void =>
    this.taps.tap(this.state.paused ? this.playWithConsent : this.onPause, () => {
      this.hearts.current?.add(nativeEvent);
      void this.likeSilently();
    });

  /** A tap on a paused video is also the consent to use mobile data. */
  private playWithConsent = (): void => {
    if (!Store.get(STATEKEYS.VIDEO_PLAY_WITHOUT_WIFI)) Store.update(STATEKEYS.VIDEO_PLAY_WITHOUT_WIFI, true);
    // `canPlay` is derived from the new consent first.
    this.forceUpdate(this.playVideo);
  };

  private likeSilently = async (): Promise<void> => {
    const { videos, data } = this.props;
    if (!like.isSet(data) && (await checkLogin())) like.set(videos, data, true, 0);
  };

  private onProgress = (progress: VideoProgress): void => {
    const { isOn, source, data } = this.props;
    if (!isOn || !(progress.seekableDuration > 0)) return;
    if (!this.state.isGoodsCardDue && shouldOfferGoods(progress)) this.setStateSafely({ isGoodsCardDue: true });
    if (source === 'tab_new') reportWatched(data, progress.currentTime);
    this.props.onProgress(progress);
  };

  private onEnd = (): void => {
    if (this.props.source === 'tab_new') reportWatched(this.props.data);
    const { isOn, playsNext, onVideoEnd } = this.props;
    if (isOn && playsNext && !onVideoEnd()) this.onPause();
  };

  private onError = async (): Promise<void> => {
    const { data } = this.props;
    const error = await findPlaybackError(data);
    if (this.props.data.gid === data.gid) this.setStateSafely({ error });
  };

  private renderVideo() {
    const { data, needsDataConsent, playsNext, playVideoCompatible } = this.props;
    const poster = <VideoPoster source={data.video_img} />;
    if (playVideoCompatible || needsDataConsent) return poster;
    return (
      <VideoPlayer
        ref={this.player}
        source={{ uri: this.state.hasLoad ? data.video_url : undefined }}
        poster={poster}
        repeat={!playsNext}
        paused={this.state.paused}
        controls={false}
        onPlay={this.playVideo}
        onPause={this.onPause}
        onEnd={this.onEnd}
        onProgress={this.onProgress}
        onError={() => void this.onError()}
        style={Theme.absoluteFillObject}
      />
    );
  }

  override render() {
    const { data, isOn, needsDataConsent, playVideoCompatible, onTurn } = this.props;
    const { paused, error, isGoodsCardDue, isGoodsCardClosed } = this.state;
    if (!data.video_url) return <View style={styles.page} />;
    const hasFailed = error !== '' && !playVideoCompatible;
    return (
      <View style={styles.page}>
        {!hasFailed && this.renderVideo()}
        <PressArea
          {...pageActions(onTurn)}
          aria-label={paused ? '播放' : '暂停'}
          pressedOpacity={1}
          onPress={playVideoCompatible ? this.playInWebView : this.onScreenTouch}
          style={Theme.absoluteFillObject}
        />
        {hasFailed && (
          <PlaybackError
            reason={error}
            onReset={this.onReset}
            onNext={() => onTurn(1)}
            onPlayCompatible={this.playInWebView}
          />
        )}
        {/* Two layers: one is too light for white text over a white picture. */}
        <View pointerEvents="none" style={styles.shade}>
          <Image source={bottom_vignette} resizeMode="stretch" style={styles.vignette} />
          <Image source={bottom_vignette} resizeMode="stretch" style={styles.vignette} />
        </View>
        {isOn && paused && !hasFailed && (
          <VideoPlayIcon
            words={needsDataConsent ? `正在使用移动网络，播放约需${data.video_size || 1}M流量` : undefined}
          />
        )}
        <VideoTitle video={data} onStall={this.toShopPage} onGoods={this.openDetail} />
        {isGoodsCardDue && !isGoodsCardClosed && (
          <SameGoodsCard
            video={data}
            onPress={this.openDetail}
            onClose={() => this.setStateSafely({ isGoodsCardClosed: true })}
          />
        )}
        <VideoActions
          isCollected={collect.isSet(data)}
          isLiked={like.isSet(data)}
          onBuy={this.buy}
          onCollect={this.toggleCollect}
          onLike={this.toggleLike}
          onShare={this.share}
        />
        <Hearts key={data.gid} ref={this.hearts} />
      </View>
    );
  }
}

const styles = Theme.createStyle({
  page: { ...Theme.absoluteFillObject, overflow: 'hidden', backgroundColor: '#000' },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 260 },
  vignette: { position: 'absolute', width: '100%', height: '100%' },
});
