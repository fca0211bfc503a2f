import { Navigator } from '../../../framework/navigation/Navigator';
import type { RouteName } from '../../../framework/navigation/routeNames';

const editors: readonly (RouteName | undefined)[] = [
  'ROUTES_USER_DATA_CHANGE',
  'ROUTES_SHOP_USER_PHONE_CHANGE',
  'ROUTES_SHOP_USER_PRICE_CHANGE',
];

/** Closes the form after its text was saved, unless the user has already left it. */
export const closeEditor = (): void => {
  const top = Navigator.getNavigationState().routes?.at(-1)?.name;
  if (editors.includes(top as RouteName)) Navigator.back();
};
