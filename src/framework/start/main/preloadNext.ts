import { afterInteractions } from '../../../components/base/afterInteractions';
import { Navigator } from '../../navigation/Navigator';
import type { RouteName } from '../../navigation/routeNames';
import type { LazyScreen } from '../lazyScreen';

/** What most people open next. */
const NEXT: readonly RouteName[] = ['ROUTES_ITEM_DETAIL', 'ROUTES_SEARCH_ENTRY', 'ROUTES_CART'];

/** Runs the code of the likely next screens in quiet moments, so that the first tap needn't wait for it. */
export const preloadNext = async (): Promise<void> => {
  for (const { name, screen } of Navigator.stacks) {
    if (!NEXT.includes(name)) continue;
    await afterInteractions();
    await (screen as Partial<LazyScreen>).preload?.();
  }
};
