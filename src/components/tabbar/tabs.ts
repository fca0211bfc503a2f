import type { TabName } from '../../framework/store/stateKeys';
import type { LottieAnimation } from '../../platform/lottie';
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

export type TabType = TabName | 'discover' | 'video';

interface Tab {
  label: string;
  glyph: string;
  /** For the other tabs, and for the active one. */
  outline: LottieAnimation;
  filled: LottieAnimation;
}

export const tabs: Record<TabType, Tab> = {
  home: { label: '首页', glyph: '&#xe672;', outline: HomeIcon, filled: HomeIconFilled },
  market: { label: '逛市场', glyph: '&#xe784;', outline: MarketIcon, filled: MarketIconFilled },
  discover: { label: '新品', glyph: '&#xe678;', outline: NewIcon, filled: NewIconFilled },
  video: { label: '发现', glyph: '&#xe6aa;', outline: VideoIcon, filled: VideoIconFilled },
  cart: { label: '进货车', glyph: '&#xe7d8;', outline: CartIcon, filled: CartIconFilled },
  user: { label: '我的', glyph: '&#xe676;', outline: MyIcon, filled: MyIconFilled },
  notification: { label: '消息', glyph: '&#xe7c4;', outline: NotificationIcon, filled: NotificationIconFilled },
};

export const findTab = (type: string): Tab | undefined =>
  Object.hasOwn(tabs, type) ? tabs[type as TabType] : undefined;
