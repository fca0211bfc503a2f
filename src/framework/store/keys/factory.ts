import { stateKey } from '../stateKey';

export const factoryKeys = {
  FACTORY_LIST: stateKey<unknown>('factory.list.default'),
  FACTORY_LIST_SEARCH: stateKey<unknown>('factory.list.search'),
  FACTORY_DETAIL: stateKey<unknown>('factory.detail'),
  FACTORY_ORDER: stateKey<unknown>('factory.order'),
};
