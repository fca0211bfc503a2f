import type { Middleware } from 'redux';
import { RNUmengAnalytics } from '@/platform/analytics';
import { Navigator } from '../navigation/Navigator';
import type { StoreAction } from '../store/actions';

export const {
  onPageStart,
  onPageEnd,
  onEvent,
  onEventWithLable,
  onEventWithMap,
  onEventWithMapAndCount,
  onEventObject,
} = RNUmengAnalytics;

export const ENTRY_ROUTE = 'ROUTES_MAIN';
export const ACTIVATED_TAB = 'activated_tab';

interface Route {
  name: string;
}

/** An action that leads to another page. Moves between the screens of the stack don't dispatch any at present. */
type RouteAction = StoreAction & { meta?: { routeName?: string } };

/** The page that is shown. */
export const RoutePipeManager = {
  routeName: 'home',
  tab: 'home',
  routeTypes: ['Navigation/', 'Tab/UPDATE'],
  routes: [] as Route[],
};

export const backupRoutes = (): void => {
  RoutePipeManager.routes = [...(Navigator.getNavigationState().routes ?? [])];
};

export const onPageFocusChange = (from: string, to: string): void => {
  onPageEnd(from.toLowerCase());
  onPageStart(to.toLowerCase());
};

export const isRouteType = ({ type }: StoreAction): boolean =>
  RoutePipeManager.routeTypes.some((marker) => type.includes(marker)) &&
  !type.includes('TRANSITION') &&
  !type.includes('SET_PARAMS');

export const checkNavigationType = ({ type }: StoreAction): 'back' | 'stack' | 'tab' | '' => {
  if (type.includes('Navigation/')) return type.includes('/BACK') ? 'back' : 'stack';
  return type.includes('Tab/UPDATE') ? 'tab' : '';
};

export const getNextRouteName = (action: RouteAction, routes: readonly Route[]): string => {
  const kind = checkNavigationType(action);
  if (kind === 'tab') return typeof action.payload === 'string' ? action.payload : '';
  if (kind === 'stack') return action.meta?.routeName ?? '';
  const below = kind === 'back' ? routes.at(-1)?.name : undefined;
  return below === ENTRY_ROUTE ? RoutePipeManager.tab : (below ?? '');
};

export const parseRouteChangePipe = (_store: unknown, action: RouteAction): void => {
  if (RoutePipeManager.routes.length === 0) backupRoutes();
  if (!isRouteType(action)) return;
  const next = getNextRouteName(action, RoutePipeManager.routes);
  const previous = RoutePipeManager.routeName;
  if (!next || next === previous) return;
  backupRoutes();
  RoutePipeManager.routeName = next;
  if (action.meta?.storeKey === ACTIVATED_TAB) RoutePipeManager.tab = next;
  onPageFocusChange(previous, next);
};

/** Store middleware that reports changes of the tab as page views. Always passes the action on. */
export const routeChangeMiddleware: Middleware = (store) => (next) => (action) => {
  try {
    parseRouteChangePipe(store, action as RouteAction);
  } catch (error) {
    console.log(error);
  }
  return next(action);
};
