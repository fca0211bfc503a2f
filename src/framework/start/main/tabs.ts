import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import type { ComponentType } from 'react';
import type { TabRouteName } from '@/framework/navigation/routeNames';
import type { TabName } from '@/framework/store/stateKeys';
import HomeTabScreen from '@/screens/home/HomeTabScreen';
import { lazyTab } from './lazyTab';

export interface MainTab {
  name: TabRouteName;
  screen: ComponentType & { navigationOptions?: BottomTabNavigationOptions };
}

/** The tabs in the order of the bar. */
export const routeConfigs: readonly MainTab[] = [
  { name: 'Home', screen: HomeTabScreen },
  { name: 'Market', screen: lazyTab('market', () => import('@/screens/shop/MarketScreen')) },
  {
    name: 'Notification',
    screen: lazyTab('notification', () => import('@/screens/message/NotificationScreen')),
  },
  { name: 'Cart', screen: lazyTab('cart', () => import('@/screens/order/cart/CartScreen')) },
  { name: 'User', screen: lazyTab('user', () => import('@/screens/user/UserTabScreen')) },
];

/** The names of the tabs in the state and the page analytics, by index. */
export const RouteIndexMap: readonly TabName[] = ['home', 'market', 'notification', 'cart', 'user'];
