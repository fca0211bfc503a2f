import type { FilterItem, FilterPanel } from '../FilterPanel';
import { getFloorList, getMarketList } from './siteLists';

export const MarketFilterType = { market: 'market_ids', floor: 'floor_ids' } as const;

export const MarketFilterPanel = 'marketFilterPanel';

interface Options {
  siteId: number;
  isAllowMultiple?: boolean;
}

const floorsOf = async (zdid: number, marketId: number): Promise<FilterPanel> => {
  const floors = await getFloorList(zdid, marketId);
  return {
    key: `${MarketFilterPanel}_${marketId}`,
    selectAllText: '全部楼层',
    numberOfLine: 2,
    maxSelected: -1,
    items: floors.map(({ id, market_name }) => ({
      name: market_name,
      values: [{ type: MarketFilterType.floor, value: id }],
    })),
  };
};

/** The markets of a site, each with its floors. They are loaded when the panel is opened. */
export const marketPanelOf = ({ siteId, isAllowMultiple }: Options) => ({
  key: MarketFilterPanel,
  panelName: '市场',
  ...(!isAllowMultiple && { selectAllText: '全部' }),
  maxSelected: isAllowMultiple ? -1 : 1,
  items: async (): Promise<FilterItem[]> => {
    const markets = await getMarketList(siteId);
    return markets.map(({ id, market_name }) => ({
      name: market_name,
      values: [{ type: MarketFilterType.market, value: id }],
      childPanel: () => floorsOf(siteId, id),
    }));
  },
});

/** With its items. After a failure they are loaded when the panel is opened. */
export const getMarketFilterPanel = async (options: Options): Promise<FilterPanel> => {
  const panel = marketPanelOf(options);
  const items = await panel.items().catch((error: unknown) => {
    console.log('市场列表读取失败', error);
    return panel.items;
  });
  return { ...panel, items };
};
