/*
 * Shows full-screen pictures in a swiper and keeps the current page in the state, which decides
 * the controls: dots and a skip button on the earlier pages, one wide button on the last. The
 * mounted instance is kept in a static field, through which code elsewhere can call `startPlay`;
 * until then the swiper gets no `autoPlay` time. Both buttons lead to `close`, which animates the
 * layer away before it calls `onClose`.
 */
import { Component } from 'react';
import { Animated, Image, Text, View } from 'react-native';
import { PressArea } from '../form/PressArea';
import { Swiper } from '../swiper/Swiper';
import * as Theme from '../theme/Theme';
import guide1 from '../vosk-img/guide1.png';
import guide2 from '../vosk-img/guide2.png';
import guide3 from '../vosk-img/guide3.png';
import guide4 from '../vosk-img/guide4.png';
import guide5 from '../vosk-img/guide5.png';
import { fadeAway } from './fadeAway';
import { fullScreenStyles } from './fullScreenStyles';

const pictures = [guide1, guide2, guide3, guide4, guide5];
/**
 * Follows the list, so the wide button stays on the final page when pictures are added: with five
 * it is page 4, counted from 0.
 */
const LAST = pictures.length - 1;
const PAGE_TIME = 4000;

interface State {
  currentIndex: number;
  playStatus: boolean;
}

/** The guide for new users: five pages about the app. */
export class LauncherGuide extends Component<{ onClose?: () => void }, State> {
  /**
   * Set only while a guide is mounted, so callers must expect undefined. There is one slot: a
   * second guide would replace the first, and unmounting either would empty it.
   */
  private static instance: LauncherGuide | undefined;

  static getInstance(): LauncherGuide | undefined {
    return LauncherGuide.instance;
  }

  override state: State = { currentIndex: 0, playStatus: false };
  private opacity = new Animated.Value(1);
  private scaleValue = new Animated.Value(1);
  /**
   * A field and not state, because it must hold at once: a second press before the next render
   * would still see the old state and start the animation again.
   */
  private isClosing = false;

  override componentDidMount(): void {
    LauncherGuide.instance = this;
  }

  override componentWillUnmount(): void {
    LauncherGuide.instance = undefined;
  }

  /** Starts turning the pages automatically. */
  startPlay = (): void => this.setState({ playStatus: true });

  private close = (): void => {
    if (this.isClosing) return;
    this.isClosing = true;
    // Fades to 0 while growing to twice the size. The callback belongs to the parallel animation,
    // so `onClose` runs once for both and not once for each.
    Animated.parallel([fadeAway(this.opacity, 0), fadeAway(this.scaleValue, 2)]).start(() => this.props.onClose?.());
  };

  /**
   * Draws one dot per picture. The index can serve as the key because the list never changes its
   * order.
   */
  private renderDots(currentIndex: number) {
    return (
      <View style={styles.dots}>
        {pictures.map((_picture, index) => (
          <View key={index} style={[styles.dot, index === currentIndex && styles.currentDot]} />
        ))}
      </View>
    );
  }

  override render() {
    const { currentIndex, playStatus } = this.state;
    const isLast = currentIndex === LAST;
    const pages = pictures.map((picture, index) => (
      <Image
        key={index}
        source={picture}
        resizeMode="cover"
        style={fullScreenStyles.picture}
        accessibilityLabel={`介绍第${index + 1}页`}
      />
    ));
    // Both values start at 1, so the layer looks normal until `close` animates them, which needs
    // no further render.
    const leaving = { opacity: this.opacity, transform: [{ scale: this.scaleValue }] };
    return (
      <Animated.View style={[fullScreenStyles.layer, leaving]}>
        <Swiper
          pages={pages}
          label="介绍"
          autoPlay={playStatus ? PAGE_TIME : undefined}
          onPageChange={(page) => this.setState({ currentIndex: page })}
        />
        {isLast ? (
          <View style={fullScreenStyles.bottom} pointerEvents="box-none">
            <PressArea style={fullScreenStyles.wide} onPress={this.close}>
              <Text style={fullScreenStyles.wideText}>进入首页</Text>
            </PressArea>
          </View>
        ) : (
          this.renderDots(currentIndex)
        )}
        {!isLast && (
          <PressArea style={fullScreenStyles.small} hitSlop={8} onPress={this.close}>
            <Text style={fullScreenStyles.smallText}>跳过</Text>
          </PressArea>
        )}
      </Animated.View>
    );
  }
}

const styles = Theme.createStyle({
  dots: {
    position: 'absolute',
    bottom: 25 - Math.floor((Theme.SCREEN_HEIGHT - 8 * Theme.TOP_OFFSET) / 40) + 24,
    width: '100%',
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 6,
    pointerEvents: 'none',
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: Theme.color_theme_darker, opacity: 0.3 },
  currentDot: { backgroundColor: Theme.color_theme, opacity: 1 },
});
