/** The parameters, requests and results of a goods search. */
export { getSearchSuggest, type Suggestion } from './getSearchSuggest';
export { machiningParams } from './machiningParams';
export { machiningAdData, machiningData, updateGoodsData } from './resultGoods';
export { ESort, getOrderDailyNew, getOrderSks } from './sortOrders';
export { SpotSites, updateSpotFilterParams } from './spotGoods';
