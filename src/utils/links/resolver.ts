import { Toast } from '@/components/overlay/Toast';
import { Navigator } from '@/framework/navigation/Navigator';
import type { Move } from '@/framework/navigation/ScreenParams';
import { pageCtrl } from '../home/pageCtrl';
import { destinationOf } from './linkTable';
import { URL_TYPE, type UrlType, type UrlValue } from './linkTypes';

/** These types replace the web view that the link was tapped in. Adverts stand on other screens, too: those stay. */
const replacing: readonly UrlType[] = [
  URL_TYPE.RANKLIST,
  URL_TYPE.FLAGSHIP,
  URL_TYPE.KIDSWEAR,
  URL_TYPE.FREESHIPPING,
  URL_TYPE.HOMEWARE,
  URL_TYPE.SKS,
];

const openNewGoods = async (): Promise<void> => {
  await Navigator.backToTab('Home');
  await Navigator.checkTransition();
  pageCtrl.changeTab('new_good');
};

/**
 * Goods pages and web pages that link to each other would pile up: goes back to the first screen before opening one.
 */
const openFromFirstScreen = async (move: Move): Promise<void> => {
  Toast.loading('正在跳转', 2);
  Navigator.backToTop();
  await Navigator.checkTransition();
  Toast.hide();
  Navigator.to(...move);
};

const openInPlace = async (move: Move, depth: number): Promise<void> => {
  if (depth > 1) Navigator.makeRoom();
  await Navigator.checkTransition();
  Navigator.to(...move);
};

/**
 * Opens the screen for a link of the platform: on top of the web view that it was tapped in, or else in place of the
 * screen on top. `isDetailPage`: the web view shows goods.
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
  const canPileUp = fromWebview && (type === URL_TYPE.ITEM || type === URL_TYPE.SHOP);
  if (canPileUp && routes.at(-2)?.name === destination[0]) return openFromFirstScreen(destination);
  const isInWebview = routes.at(-1)?.name.endsWith('_WEBVIEW') ?? false;
  if (fromWebview && !(isInWebview && replacing.includes(type))) return Navigator.to(...destination);
  return openInPlace(destination, routes.length);
};
