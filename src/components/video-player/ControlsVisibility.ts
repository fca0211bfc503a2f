import { Animated } from 'react-native';
import { hasNativeDriver } from '../overlay/motion';

interface Options {
  isShown: boolean;
  /** Milliseconds without a touch after which the controls hide. */
  timeout: number;
  onChange: (isShown: boolean) => void;
}

/** Whether a player's controls are visible. They hide automatically. */
export class ControlsVisibility {
  isShown: boolean;
  /** 1 while the controls are shown. */
  readonly presence: Animated.Value;
  private timer?: ReturnType<typeof setTimeout>;

  constructor(private readonly options: Options) {
    this.isShown = options.isShown;
    this.presence = new Animated.Value(this.isShown ? 1 : 0);
  }

  toggle(): void {
    this.setShown(!this.isShown);
  }

  /** Restarts the timer, because the controls are in use. */
  restartTimer = (): void => {
    this.stopTimer();
    if (this.isShown) this.timer = setTimeout(() => this.setShown(false), this.options.timeout);
  };

  /** The controls stay visible until `restartTimer`. */
  stopTimer = (): void => clearTimeout(this.timer);

  private setShown(isShown: boolean): void {
    this.isShown = isShown;
    this.restartTimer();
    Animated.timing(this.presence, {
      toValue: isShown ? 1 : 0,
      useNativeDriver: hasNativeDriver,
      isInteraction: false,
    }).start();
    this.options.onChange(isShown);
  }
}
