import type { ComponentType } from 'react';
import type { LazyModule } from '../../components/base/lazyView';
import type { ScreenSource } from '../navigation/AreaRoutes';
import { Navigator } from '../navigation/Navigator';
import { TabRouteMap, type RouteName } from '../navigation/routeNames';
import { screenSources } from './screenSources';
import * as Theme from '../../components/theme/Theme';
import { openingStyles, type OpeningStyle } from './openingStyles';
import { lazyScreen } from './lazyScreen';
import { MainScreen } from './main/MainScreen';

const white: OpeningStyle = { backgroundColor: Theme.color_background };

const screenOf = (name: RouteName, source: ScreenSource): ComponentType => {
  const getOpeningStyle = () => openingStyles[name] ?? (source.hasWhiteBackground ? white : {});
  return lazyScreen(source as () => Promise<LazyModule>, getOpeningStyle) as ComponentType;
};

export const routeConfigMap = Object.fromEntries([
  ['ROUTES_MAIN', { screen: MainScreen }],
  ...Object.entries(screenSources).map(([name, source]) => [name, { screen: screenOf(name as RouteName, source) }]),
]) as Record<RouteName, { screen: ComponentType }>;

export const entryRoute = 'ROUTES_MAIN';

export { TabRouteMap };

/** Several of these can be open at once; for all others, navigating returns to the one that is already open. */
Navigator.setMultiRouteWhiteList([
  'ROUTES_ITEM_DETAIL',
  'ROUTES_SHOP_DETAIL',
  'ROUTES_SHOP_GOODS_SEARCH',
  'ROUTES_SEARCH_STU_RESULT',
  'ROUTES_SEARCH_STU_RESULT_ALT',
  'ROUTES_SEARCH_RESULT',
  'ROUTES_SEARCH_RESULT_SHOP',
  'ROUTES_NOTIFICATION',
  'ROUTES_NOTIFICATION_MESSAGE_PAGE',
  'ROUTES_CART',
  'ROUTES_VOSK_WEBVIEW',
  'ROUTES_FACTORY_DETAIL',
]);
