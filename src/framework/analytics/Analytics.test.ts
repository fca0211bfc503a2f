import { beforeEach, expect, it } from 'vitest';
import { analyticsEvents } from '@/platform/analytics/index.web';
import { STATEKEYS, type TabName } from '../store/stateKeys';
import { Store } from '../store/Store';
import { onEventWithMap, RoutePipeManager, routeChangeMiddleware } from './Analytics';

beforeEach(() => {
  new Store({ state: { tab: {}, site: {} }, middlewares: [routeChangeMiddleware] });
  Object.assign(RoutePipeManager, { routeName: 'home', tab: 'home', routes: [] });
  analyticsEvents.length = 0;
});

const openTab = (tab: TabName): void => Store.update(STATEKEYS.NAV_ACTIVATED, tab);

it('turns changes of the tab into page views', () => {
  openTab('home');
  openTab('cart');
  openTab('cart');
  Store.update(STATEKEYS.SITE_HISTORY, 'market');
  openTab('market');
  expect(analyticsEvents).toEqual([
    ['onPageEnd', 'home'],
    ['onPageStart', 'cart'],
    ['onPageEnd', 'cart'],
    ['onPageStart', 'market'],
  ]);
  expect(Store.get(STATEKEYS.NAV_ACTIVATED)).toBe('market');
});

it.each(['Tab/UPDATE/SET_PARAMS', 'Tab/UPDATE/TRANSITION', 'user_/UPDATE_LIST'])('sees no page in %s', (type) => {
  Store.dispatch({ type, payload: 'cart' });
  expect(analyticsEvents).toEqual([]);
});

it('knows the screen below from the routes of the stack', () => {
  openTab('user');
  analyticsEvents.length = 0;
  Store.dispatch({ type: 'Navigation/NAVIGATE', meta: { storeKey: '', routeName: 'ROUTES_SETTING' } as never });
  RoutePipeManager.routes = [{ name: 'ROUTES_MAIN' }];
  Store.dispatch({ type: 'Navigation/BACK' });
  expect(analyticsEvents).toEqual([
    ['onPageEnd', 'user'],
    ['onPageStart', 'routes_setting'],
    ['onPageEnd', 'routes_setting'],
    ['onPageStart', 'user'],
  ]);
});

it('passes an event with its attributes on unchanged', () => {
  const attributes = { site: '广州' };
  onEventWithMap('click_site', attributes);
  expect(analyticsEvents).toEqual([['onEventWithMap', 'click_site', attributes]]);
  expect(analyticsEvents[0]?.[2]).toBe(attributes);
});
