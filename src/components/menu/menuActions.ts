import { Navigator } from '../../framework/navigation/Navigator';
import { ROUTES, type TabRouteName } from '../../framework/navigation/routeNames';
import type { Move } from '../../framework/navigation/ScreenParams';
import { menuServices } from './menuServices';

const isOnMain = (): boolean => Navigator.getNavigationState().index === 0;

/** For entries that need an account. A login that is given up ends it without a word. */
const gated = (act: () => unknown) => async (): Promise<void> => {
  try {
    await menuServices.goNextWithAuthed();
    await Navigator.checkTransition();
    await act();
  } catch (error) {
    console.log(error);
  }
};

const opens =
  (...move: Move) =>
  () =>
    Navigator.to(...move);

const tabOr = (tab: TabRouteName, open: () => unknown) => () => (isOnMain() ? Navigator.tabToTab(tab) : open());

/** What the entries of the menu do. */
export const menuActions = {
  actionToHome: tabOr('Home', () => Navigator.backToTab('Home')),
  actionToNotification: gated(tabOr('Notification', opens(ROUTES.ROUTES_NOTIFICATION))),
  async actionQrcdoeScan(): Promise<void> {
    if (await menuServices.applyForCamera()) Navigator.to(ROUTES.ROUTES_QRCODE_SCAN);
  },
  actionToShopCart: gated(tabOr('Cart', () => menuServices.goToCartPage())),
  actionToOrderList: gated(opens(ROUTES.ROUTES_ORDER_MY_ORDER, { nav: 'ALL' })),
  actionToFollow: gated(opens(ROUTES.ROUTES_MY_FOLLOW)),
  actionToHistory: gated(opens(ROUTES.ROUTES_USER_BROWSW_RECORD)),
  actionToWallet: gated(opens(ROUTES.ROUTES_USER_BALANCE)),
  actionToRecord: gated(opens(ROUTES.ROUTES_BILL_LIST)),
  actionToFindStyleApplet: (): unknown => menuServices.openFindStyleApplet(),
  actionToBuyerShowApplet: (): unknown => menuServices.openBuyerShowApplet(),
  actionToGuide: (): void => undefined,
  actionToSetting: opens(ROUTES.ROUTES_USER_SETTING_PAGE),
};
