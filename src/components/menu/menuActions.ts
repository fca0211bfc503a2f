import { Navigator } from '../../framework/navigation/Navigator';
import type { TabRouteName } from '../../framework/navigation/routeNames';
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
  actionToNotification: gated(tabOr('Notification', opens('ROUTES_NOTIFICATION'))),
  async actionQrcdoeScan(): Promise<void> {
    if (await menuServices.applyForCamera()) Navigator.to('ROUTES_QRCODE_SCAN');
  },
  actionToShopCart: gated(tabOr('Cart', () => menuServices.goToCartPage())),
  actionToOrderList: gated(opens('ROUTES_ORDER_MY_ORDER', { nav: 'ALL' })),
  actionToFollow: gated(opens('ROUTES_MY_FOLLOW')),
  actionToHistory: gated(opens('ROUTES_USER_BROWSW_RECORD')),
  actionToWallet: gated(opens('ROUTES_USER_BALANCE')),
  actionToRecord: gated(opens('ROUTES_BILL_LIST')),
  actionToFindStyleApplet: (): unknown => menuServices.openFindStyleApplet(),
  actionToBuyerShowApplet: (): unknown => menuServices.openBuyerShowApplet(),
  actionToGuide: (): void => undefined,
  actionToCustomerService: opens('ROUTES_CUSTOMER_SERVICE'),
  actionToSetting: opens('ROUTES_USER_SETTING_PAGE'),
};
