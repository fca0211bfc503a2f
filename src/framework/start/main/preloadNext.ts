import { loadAhead } from '../../../components/base/loadAhead';
import { getUserShopId } from '../../../utils/user/userRole';
import { Navigator } from '../../navigation/Navigator';
import type { RouteName } from '../../navigation/routeNames';
import type { LazyScreen } from '../lazyScreen';
import { routeConfigs } from './tabs';

const preload = async (found?: { screen: object }): Promise<void> =>
  (found?.screen as Partial<LazyScreen> | undefined)?.preload?.();

const screen = (wanted: RouteName) => () => preload(Navigator.stacks.find(({ name }) => name === wanted));

const ownPage = () => preload(routeConfigs.find(({ name }) => name === 'User'));

/** Has the code of what most people open next there before they tap. A stall's owner works on the own page. */
export const preloadNext = (): void => {
  const ownStall = [
    ownPage,
    () => import('../../../screens/user/seller/StallCharts'),
    screen('ROUTES_SHOP_STOCK_MANAGE'),
    screen('ROUTES_SHOP_GOODS_MANAGE'),
    screen('ROUTES_USER_SHOP_TREND'),
  ];
  loadAhead(
    ...(getUserShopId() ? ownStall : []),
    screen('ROUTES_ITEM_DETAIL'),
    () => import('../../../parts/goods/sku/multi/fillMultiSheet'),
    screen('ROUTES_CART'),
    screen('ROUTES_SEARCH_ENTRY'),
    () => import('../../../screens/home/newgoods/NewGoodsPage'),
    ownPage,
  );
};
