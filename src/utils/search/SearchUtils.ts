/** What a goods search is set to, and what the server is asked. */
export { getSearchSuggest, type Suggestion } from './getSearchSuggest';
export { machiningParams } from './machiningParams';
export { ESort } from './sortOrders';
export { SpotSites, updateSpotFilterParams } from './spotGoods';
