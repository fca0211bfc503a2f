/** Updates the purchase cart and its badge for all screens. */
export { getDaifaCartCount, updateDaifaCartCount } from './cartCount';
export { getIsFreeFee } from './getIsFreeFee';
export { goToCartPage } from './goToCartPage';
export { onCartSiteChanged } from './onCartSiteChanged';
export { PageHistory } from './PageHistory';
export { updateDaifaCartList } from './updateDaifaCartList';
