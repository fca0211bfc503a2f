import type { ScreenParams } from './ScreenParams';

/** The tabs of the main screen, which aren't screens of the stack. */
const tabs = {
  ROUTES_TAB_HOME: 'Home',
  ROUTES_TAB_USER: 'User',
  ROUTES_TAB_CART: 'Cart',
  ROUTES_TAB_MARKET: 'Market',
  ROUTES_TAB_NOTIFICATION: 'Notification',
} as const;

/** Every screen of the stack. Notices, links and adverts use these names. */
export type RouteName = keyof ScreenParams;
export type TabRouteName = (typeof tabs)[keyof typeof tabs];

export const TabRouteMap = tabs;
