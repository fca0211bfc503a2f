import { preloadWhenIdle } from '@/components/base/preloadWhenIdle';
import { currentSite } from '@/utils/market/currentSite';
import { getUserShopId } from '@/utils/user/userRole';
import { Navigator } from '@/framework/navigation/Navigator';
import type { RouteName, TabRouteName } from '@/framework/navigation/routeNames';
import type { LazyScreen } from '../lazyScreen';
import { routeConfigs } from './tabs';

const preload = async (found?: { screen: object }): Promise<void> =>
  (found?.screen as Partial<LazyScreen> | undefined)?.preload?.();

const screen = (wanted: RouteName) => () => preload(Navigator.stacks.find(({ name }) => name === wanted));

/** The banner at the top of the goods pages. */
const preloadGoodsBanner = async (): Promise<unknown> =>
  (await import('@/screens/item/detail/load/banners')).fetchBanners(currentSite());

const tab = (wanted: TabRouteName) => () => preload(routeConfigs.find(({ name }) => name === wanted));

const userTab = tab('User');

/** Preloads the code of the screens that most people open next. For stall owners, that is their stall's page. */
export const preloadNext = (): void => {
  const stallOwnerScreens = [
    userTab,
    () => import('@/screens/user/seller/StallCharts'),
    screen('ROUTES_SHOP_STOCK_MANAGE'),
    screen('ROUTES_SHOP_GOODS_MANAGE'),
    screen('ROUTES_USER_SHOP_TREND'),
  ];
  preloadWhenIdle(
    ...(getUserShopId() ? stallOwnerScreens : []),
    screen('ROUTES_ITEM_DETAIL'),
    preloadGoodsBanner,
    () => import('@/parts/goods/sku/multi/fillMultiSheet'),
    screen('ROUTES_CART'),
    screen('ROUTES_SEARCH_ENTRY'),
    screen('ROUTES_SEARCH_RESULT'),
    () => import('@/screens/home/newgoods/NewGoodsPage'),
    userTab,
    tab('Notification'),
  );
};
