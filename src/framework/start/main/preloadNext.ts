import { loadAhead } from '../../../components/base/loadAhead';
import { Navigator } from '../../navigation/Navigator';
import type { RouteName } from '../../navigation/routeNames';
import type { LazyScreen } from '../lazyScreen';

const screen = (wanted: RouteName) => async () => {
  const found = Navigator.stacks.find(({ name }) => name === wanted);
  await (found?.screen as Partial<LazyScreen> | undefined)?.preload?.();
};

/** Has the code of what most people open next there before they tap. */
export const preloadNext = (): void =>
  loadAhead(
    screen('ROUTES_ITEM_DETAIL'),
    () => import('../../../parts/goods/sku/multi/fillMultiSheet'),
    screen('ROUTES_CART'),
    screen('ROUTES_SEARCH_ENTRY'),
  );
