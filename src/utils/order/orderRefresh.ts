import { Navigator } from '../../framework/navigation/Navigator';
import { ROUTES, type RouteName } from '../../framework/navigation/routeNames';
import type { StateKey } from '../../framework/store/stateKey';
import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';

/* Tells open order screens what to read again. A screen that isn't open reads everything when it comes. */

const refresh =
  (route: RouteName, idsKey: StateKey<string[]>, triggerKey: StateKey<boolean>) =>
  (ids: readonly string[] = []): void => {
    if (!Navigator.getNavigationState().routes?.some(({ name }) => name === route)) return;
    if (ids.length === 0) return Store.update(triggerKey, true);
    Store.update(idsKey, [...new Set([...(Store.get(idsKey) ?? []), ...ids])]);
  };

export const updateMyOrderList = refresh(
  ROUTES.ROUTES_ORDER_MY_ORDER,
  STATEKEYS.ORDER_ALL_LIST_REFRESH_IDS,
  STATEKEYS.ORDER_ALL_LIST_REFRESH_TRIGGER,
);

export const updateMyOrderSearchList = refresh(
  ROUTES.ROUTES_ORDER_SEARCH_RESULT,
  STATEKEYS.ORDER_SEARCH_LIST_REFRESH_IDS,
  STATEKEYS.ORDER_SEARCH_LIST_REFRESH_TRIGGER,
);

export const updateOrderDetail = (): void => {
  Store.update(STATEKEYS.ORDER_DETAIL_REFRESH_TRIGGER, true);
  setTimeout(() => Store.update(STATEKEYS.ORDER_DETAIL_REFRESH_TRIGGER, false));
};
