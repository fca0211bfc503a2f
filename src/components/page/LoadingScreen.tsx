/*
 * Renders a centred progress indicator, either a looping Lottie animation or the system's spinner,
 * with an optional text below. After mounting, a timer starts the animation through the ref;
 * unmounting cancels that timer and resets the player. With `forceNormalLoading` the ref stays
 * empty, so both steps do nothing.
 */
import { Component, createRef } from 'react';
import { ActivityIndicator, Text, View, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';
import { Lottie, type LottiePlayer } from '@/platform/lottie';
import LoadingMain from '../lottie/LoadingMain.json';
import * as Theme from '../theme/Theme';

export interface LoadingScreenProps {
  /** "footer" for the compact variant below a list. */
  type?: string;
  loadingInfo?: string;
  lottieStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  /** Shows the system's own spinner. */
  forceNormalLoading?: boolean;
  /**
   * Colours the forced spinner only; the one shown as the Lottie placeholder keeps the theme
   * colour.
   */
  activityLoadingColor?: ColorValue;
}

/** Shown until a page's first data has loaded. */
export class LoadingScreen extends Component<LoadingScreenProps> {
  private animation = createRef<LottiePlayer>();
  private timer?: ReturnType<typeof setTimeout>;

  override componentDidMount(): void {
    this.timer = setTimeout(() => this.control('play'), 0);
  }

  override componentWillUnmount(): void {
    // Cancelled before the reset, so that a start still pending can't fire on an unmounted
    // component.
    clearTimeout(this.timer);
    this.control('reset');
  }

  /**
   * Calls one of the player's methods by name. An empty ref is skipped, and an exception from the
   * player is logged instead of thrown, so a failing animation doesn't take the page down with it.
   */
  private control(step: keyof LottiePlayer): void {
    try {
      this.animation.current?.[step]();
    } catch (error) {
      console.trace(error);
    }
  }

  override render() {
    const { type, loadingInfo, lottieStyle, style, forceNormalLoading } = this.props;
    const { activityLoadingColor = Theme.color_hightlight } = this.props;
    return (
      <View
        accessible
        role="progressbar"
        aria-label={loadingInfo || '加载中'}
        style={[styles.box, type === 'footer' ? styles.footer : styles.page, style]}
      >
        {forceNormalLoading ? (
          <ActivityIndicator size="large" color={activityLoadingColor} />
        ) : (
          <Lottie
            ref={this.animation}
            source={LoadingMain}
            isLooping
            placeholder={<ActivityIndicator color={Theme.color_theme} />}
            style={[styles.animation, lottieStyle]}
          />
        )}
        {Boolean(loadingInfo) && <Text style={Theme.commonStyles.font_brief}>{loadingInfo}</Text>}
      </View>
    );
  }
}

const styles = Theme.createStyle({
  box: { alignItems: 'center', justifyContent: 'center' },
  page: { flex: 1, width: Theme.SCREEN_WIDTH },
  footer: { width: '100%', paddingVertical: 10 },
  animation: { width: 100, height: 60 },
});
