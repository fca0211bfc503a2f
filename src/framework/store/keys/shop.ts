import type { Market } from '@/framework/api/records/stall';
import { stateKey } from '../stateKey';

export const shopKeys = {
  MARKET_PAGE: stateKey<unknown>('market.page'),
  MARKET_LIST: stateKey<Market[]>('market.list'),
  MARKET_FLOOR_LIST: stateKey<unknown>('market.floor_list'),
  MARKET_FILTER_PARAMS: stateKey<unknown>('market.filter_params'),
  MARKET_CATEGORY: stateKey<unknown>('market.category'),
  SPECIAL_MARKET_LIST: stateKey<unknown>('market.special_list'),
  MARKET_SUB_LIST: stateKey<unknown>('market.sublist'),
  MARKET_RECOMMEND_SHOP_LIST: stateKey<unknown>('market.recommend_shop_list'),
};
