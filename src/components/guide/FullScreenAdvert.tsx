/*
 * Covers the screen with adverts until they are skipped, opened or timed out. Mounting starts a
 * wait of one second, and the load result of the page in view ends it, either by closing at once
 * or by starting a countdown with one tick per second. The field `timer` holds first that wait and
 * then the interval. The end of the countdown, the skip button and a press on the advert all go
 * through `skip`, which fades the layer and then calls `onClose`.
 */
import { Component } from 'react';
import { Animated, Text, View } from 'react-native';
import type { Advert } from '@/framework/api/records/advert';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { PressArea } from '../form/PressArea';
import { ImageExtra } from '../image/ImageExtra';
import { Swiper } from '../swiper/Swiper';
import * as Theme from '../theme/Theme';
import { fadeAway } from './fadeAway';
import { fullScreenStyles } from './fullScreenStyles';

interface Props {
  adPromote?: Advert[];
  onClose: () => void;
  /** Opens the advert's target. */
  onPress: (advert: Advert) => void;
}

const SECONDS = 5;
/** Milliseconds. The picture was prefetched at the last start, so it loads quickly or not at all. */
const LOAD_TIMEOUT = 1000;

interface State {
  isLoaded: boolean;
  secondsLeft: number;
}

/** The launch advert. It closes five seconds after its picture has loaded. */
@Store.connect(STATEKEYS.SITE_CURRENT_SITE)
export class FullScreenAdvert extends Component<Props, State> {
  override state: State = { isLoaded: false, secondsLeft: SECONDS };
  private opacity = new Animated.Value(1);
  private timer?: ReturnType<typeof setTimeout>;
  /**
   * The page in view, as the swiper reports it. It is no state because nothing that is drawn
   * depends on it; the handlers read it when they run.
   */
  private adIndex = 0;

  override componentDidMount(): void {
    this.timer = setTimeout(() => this.onPictureLoadEnd(false), LOAD_TIMEOUT);
  }

  override componentWillUnmount(): void {
    // The field may hold a timeout or an interval. Both share one pool of ids, so this call ends
    // either.
    clearInterval(this.timer);
  }

  /** Closes the advert when its picture doesn't load. */
  private onPictureLoadEnd = (isLoaded: boolean): void => {
    // Another page's picture can load after a swipe. It must not start a second interval, which
    // would make the countdown run twice as fast.
    if (this.state.isLoaded) return;
    clearTimeout(this.timer);
    if (!isLoaded) return this.props.onClose();
    this.setState({ isLoaded });
    this.timer = setInterval(this.tick, 1000);
  };

  private tick = (): void => {
    // Leaves at 1 instead of counting down to 0, so the five numbers from 5 to 1 stand for a
    // second each.
    if (this.state.secondsLeft === 1) this.skip();
    else this.setState(({ secondsLeft }) => ({ secondsLeft: secondsLeft - 1 }));
  };

  private skip = (): void => {
    // Stops the ticks first, so that none changes the number or starts another fade during the
    // animation.
    clearInterval(this.timer);
    fadeAway(this.opacity, 0).start(() => this.props.onClose());
  };

  private open = (): void => {
    const advert = this.props.adPromote?.[this.adIndex];
    if (!advert) return;
    // The fade only starts here, so `onPress` runs before `onClose`.
    this.skip();
    this.props.onPress(advert);
  };

  override render() {
    const { adPromote = [] } = this.props;
    const { isLoaded, secondsLeft } = this.state;
    // Nothing is drawn without adverts, but the timeout set on mount still calls `onClose` after a
    // second.
    if (adPromote.length === 0) return null;
    const pages = adPromote.map(({ id, title, resource_url }, page) => (
      <PressArea
        key={id}
        style={fullScreenStyles.picture}
        pressedOpacity={1}
        onPress={this.open}
        aria-label={title || '广告'}
      >
        <ImageExtra
          source={{ uri: resource_url }}
          resizeMode="cover"
          placeholderColor="transparent"
          onLoadEnd={(isLoaded) => page === this.adIndex && this.onPictureLoadEnd(isLoaded)}
          style={fullScreenStyles.picture}
        />
      </PressArea>
    ));
    return (
      <Animated.View style={[fullScreenStyles.layer, { opacity: this.opacity }]}>
        <Swiper pages={pages} onPageChange={(page) => (this.adIndex = page)} />
        {isLoaded && (
          <>
            <PressArea style={fullScreenStyles.small} hitSlop={8} onPress={this.skip}>
              <Text style={fullScreenStyles.smallText}>{`跳过 ${secondsLeft}s`}</Text>
            </PressArea>
            <View style={fullScreenStyles.bottom} pointerEvents="box-none">
              <PressArea style={styles.open} hitSlop={{ top: 30, bottom: 30 }} onPress={this.open}>
                <Text style={fullScreenStyles.wideText}>点击跳转至详情页或第三方应用</Text>
              </PressArea>
            </View>
          </>
        )}
      </Animated.View>
    );
  }
}

const styles = Theme.createStyle({
  open: { paddingHorizontal: 30, paddingVertical: 8, borderRadius: 20, backgroundColor: 'rgba(0,0,0,.3)' },
});
