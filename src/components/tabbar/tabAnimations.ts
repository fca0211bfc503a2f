import type { LottieAnimation } from '@/platform/lottie';
import CartIcon from '../lottie/CartIcon.json';
import CartIconFilled from '../lottie/CartIconFilled.json';
import HomeIcon from '../lottie/HomeIcon.json';
import HomeIconFilled from '../lottie/HomeIconFilled.json';
import MarketIcon from '../lottie/MarketIcon.json';
import MarketIconFilled from '../lottie/MarketIconFilled.json';
import MyIcon from '../lottie/MyIcon.json';
import MyIconFilled from '../lottie/MyIconFilled.json';
import NewIcon from '../lottie/NewIcon.json';
import NewIconFilled from '../lottie/NewIconFilled.json';
import NotificationIcon from '../lottie/NotificationIcon.json';
import NotificationIconFilled from '../lottie/NotificationIconFilled.json';
import VideoIcon from '../lottie/VideoIcon.json';
import VideoIconFilled from '../lottie/VideoIconFilled.json';
import type { TabType } from './tabs';

interface TabAnimations {
  /** `outline` is for the other tabs, `filled` for the active one. */
  outline: LottieAnimation;
  filled: LottieAnimation;
}

/** The animated icons of the tabs. They are large, so they are loaded after the first page. */
export const tabAnimations: Record<TabType, TabAnimations> = {
  home: { outline: HomeIcon, filled: HomeIconFilled },
  market: { outline: MarketIcon, filled: MarketIconFilled },
  discover: { outline: NewIcon, filled: NewIconFilled },
  video: { outline: VideoIcon, filled: VideoIconFilled },
  cart: { outline: CartIcon, filled: CartIconFilled },
  user: { outline: MyIcon, filled: MyIconFilled },
  notification: { outline: NotificationIcon, filled: NotificationIconFilled },
};
