import { Navigator } from '../../framework/navigation/Navigator';
import type { SearchKind } from './entry/searchKinds';

export const routeBelow = (): string | undefined => {
  const { routes = [], index = 0 } = Navigator.getNavigationState();
  return routes[index - 1]?.name;
};

/** From results back to the field where their keyword was typed: it still says the same, unless it is to be empty. */
export const openEntry = (type: SearchKind, keyword = ''): void => {
  if (keyword !== '' && routeBelow() === 'ROUTES_SEARCH_ENTRY') Navigator.back();
  else Navigator.to('ROUTES_SEARCH_ENTRY', { type, keyword });
};
