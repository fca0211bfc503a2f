/** What a goods search is set to, what the server is asked, and what comes of it. */
export { getSearchSuggest, type Suggestion } from './getSearchSuggest';
export { machiningParams } from './machiningParams';
export { machiningAdData, machiningData, updateGoodsData } from './resultGoods';
export { ESort, getOrderDailyNew, getOrderSks } from './sortOrders';
export { SpotSites, updateSpotFilterParams } from './spotGoods';
