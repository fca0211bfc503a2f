import { reloadAfterAway } from '../../../components/base/subscribeToChanges';
import { updateDaifaCartCount } from '../../../utils/cart/cartCount';
import { checkLogin } from '../../../utils/user/checkLogin';

/** What the tab bar counts: unread messages and pieces in the cart. */
const refreshBadges = async (): Promise<void> => {
  if (!(await checkLogin())) return;
  const { fetchMsgCaption } = await import('../../../utils/message/fetchMsgCaption');
  await Promise.all([fetchMsgCaption({ isSilent: true }), updateDaifaCartCount()]);
};

const checkForUpdate = async (): Promise<void> => {
  const { checkUpdate } = await import('../../../components/update/checkUpdate');
  await checkUpdate();
};

/** Brings up to date what belongs to no screen, for people who come back to the app. Returns the function that ends it. */
export const reloadOnReturn = (): (() => void) => {
  const stops = [reloadAfterAway('a moment', refreshBadges), reloadAfterAway('an hour', checkForUpdate)];
  return () => stops.forEach((stop) => stop());
};
