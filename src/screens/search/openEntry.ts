import { Navigator } from '@/framework/navigation/Navigator';
import type { SearchKind } from './entry/searchKinds';

export const routeBelow = (): string | undefined => {
  const { routes = [], index = 0 } = Navigator.getNavigationState();
  return routes[index - 1]?.name;
};

/** Goes back to the search field, which still has the keyword, or opens one. */
export const openEntry = (type: SearchKind, keyword = ''): void => {
  if (keyword !== '' && routeBelow() === 'ROUTES_SEARCH_ENTRY') Navigator.back();
  else Navigator.to('ROUTES_SEARCH_ENTRY', { type, keyword });
};
