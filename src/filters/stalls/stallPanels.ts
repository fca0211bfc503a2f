import { ApiClient } from '../../framework/api/ApiClient';
import { API_HEADER } from '../../framework/config/enums/constants';
import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { askAgain } from '../../utils/common/askAgain';
import { updateSites } from '../../utils/market/updateSites';
import type { FilterItem, FilterPanel } from '../FilterPanel';
import { getFloorList, getMarketList } from '../panels/siteLists';
import type { ShopFilterValue, ShopsFilterType } from './ShopFilterValue';

export const itemOf = (block: ShopsFilterType, name: string, value?: number | string): FilterItem => ({
  name,
  values: [{ type: block, value }],
});

const getSites = async () => {
  const known = Store.get(STATEKEYS.SITE_LIST);
  return known?.length ? known : updateSites();
};

type Panel = Pick<FilterPanel, 'items'> & { key: string; panelName: string };

/** Markets and categories belong to one site, floors to one market: without it there is nothing to choose. */
const panels: Record<ShopsFilterType, (value: ShopFilterValue) => Panel | undefined> = {
  site: () => ({
    key: 'site',
    panelName: '站点',
    items: async () => [
      itemOf('site', '全部'),
      ...(await getSites()).map(({ zdid, zd_name }) => itemOf('site', zd_name, zdid)),
    ],
  }),
  market: ({ site: [site] }) =>
    site === undefined
      ? undefined
      : {
          key: `market ${site}`,
          panelName: '市场',
          items: async () => [
            itemOf('market', '全部'),
            ...(await getMarketList(site)).map(({ id, market_name }) => itemOf('market', market_name, id)),
          ],
        },
  main_seller: ({ site: [site] }) =>
    site === undefined
      ? undefined
      : {
          key: `main_seller ${site}`,
          panelName: '主营',
          items: async () => {
            const { data } = await askAgain(() =>
              ApiClient.site.getSiteCategory({ site_id: site }, { ...API_HEADER.V2, cache: true }),
            );
            // The first one stands for all, and has no number.
            return data.map(({ cid, display_name }) =>
              itemOf('main_seller', display_name, Number(cid) ? String(cid) : undefined),
            );
          },
        },
  floor: ({ site: [site], market }) => {
    const [only] = market;
    return site === undefined || only === undefined || market.length > 1
      ? undefined
      : {
          key: `floor ${site} ${only}`,
          panelName: '楼层',
          items: async () => [
            itemOf('floor', '全部'),
            ...(await getFloorList(site, only)).map(({ id, market_name }) => itemOf('floor', market_name, id)),
          ],
        };
  },
  service: () => ({
    key: 'service',
    panelName: '服务',
    items: [
      itemOf('service', '全部'),
      ...(Store.get(STATEKEYS.DICTIONARY)?.service ?? []).map(({ id, title }) => itemOf('service', title, id)),
    ],
  }),
};

export const stallPanel = (
  block: ShopsFilterType,
  value: ShopFilterValue,
  isMultiple: boolean,
): FilterPanel | undefined => {
  const panel = panels[block](value);
  return (
    panel && {
      ...panel,
      numberOfLine: 3,
      maxSelected: isMultiple ? -1 : 1,
      autoCollapseLine: block === 'service' ? -1 : 2,
    }
  );
};
