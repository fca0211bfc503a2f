import { Toast } from '../../components/overlay/Toast';
import { Navigator } from '../../framework/navigation/Navigator';
import { ROUTES } from '../../framework/navigation/routeNames';
import { pageCtrl } from '../home/pageCtrl';
import { destinationOf } from './linkTable';
import { URL_TYPE, type Destination, type UrlType, type UrlValue } from './linkTypes';

/** These take the place of the browser that they were tapped in. */
const replacing: readonly UrlType[] = [
  URL_TYPE.RANKLIST,
  URL_TYPE.FLAGSHIP,
  URL_TYPE.KIDSWEAR,
  URL_TYPE.FREESHIPPING,
  URL_TYPE.HOMEWARE,
  URL_TYPE.SKS,
];

const openNewGoods = async (): Promise<void> => {
  await Navigator.backToTab(ROUTES.ROUTES_TAB_HOME);
  await Navigator.checkTransition();
  pageCtrl.changeTab('new_good');
};

/** Goods that lead to a page that leads to goods would pile up: such a stack begins anew. */
const openFromFirstScreen = async ({ route, params }: Destination): Promise<void> => {
  Toast.loading('正在跳转', 2);
  Navigator.backToTop();
  await Navigator.checkTransition();
  Toast.hide();
  Navigator.to(route, params);
};

const openInPlace = async ({ route, params }: Destination, depth: number): Promise<void> => {
  if (depth > 1) {
    Navigator.back();
    await Navigator.checkTransition();
  }
  Navigator.to(route, params);
};

/**
 * Opens the screen that shows what a link of the platform shows: over the browser it was tapped in, else in place of
 * the screen on top. `isDetailPage` tells that the browser shows goods.
 */
export const resolver = async (
  type: UrlType,
  value: UrlValue,
  fromWebview = false,
  isDetailPage = false,
): Promise<void> => {
  if (type === URL_TYPE.DISCOVER) return openNewGoods();
  const destination = destinationOf({ type, value }, isDetailPage ? 1 : undefined);
  if (typeof destination === 'string') return Toast.info(destination, 1);
  if (!destination) return undefined;

  const { routes = [] } = Navigator.getNavigationState();
  const canPileUp = type === URL_TYPE.ITEM || type === URL_TYPE.SHOP;
  if (canPileUp && routes.at(-2)?.name === destination.route) return openFromFirstScreen(destination);
  if (fromWebview && !replacing.includes(type)) return Navigator.to(destination.route, destination.params);
  return openInPlace(destination, routes.length);
};
