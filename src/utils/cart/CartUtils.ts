/** Keeps the purchase cart the same on every screen. */
export { getDaifaCartCount, updateDaifaCartCount } from './cartCount';
export { getIsFreeFee } from './getIsFreeFee';
export { goToCartPage } from './goToCartPage';
export { onCartSiteChanged } from './onCartSiteChanged';
export { PageHistory } from './PageHistory';
export { updateDaifaCartList } from './updateDaifaCartList';
