import { ApiClient } from '../../framework/api/ApiClient';
import type { SupplyChainQuery } from '../../framework/api/records/goodsSearch';
import { PanelType, type FilterItem, type FilterMap, type FilterPanel } from '../FilterPanel';
import { filtersToParam } from '../state/filtersToParam';

const order = (name: string, value: NonNullable<SupplyChainQuery['order']>): FilterItem => ({
  name,
  values: [{ type: 'order', value }],
});

const single = (key: string, item: FilterItem): FilterPanel => ({
  key,
  panelName: item.name,
  type: PanelType.SingleSelect,
  items: [item],
  defaultValue: [item],
});

export const newestPanel = single('newest', order('上新', 'new_desc'));

const pricePanel: FilterPanel = {
  key: 'price',
  panelName: '价格',
  type: PanelType.Switch,
  items: [order('价格', 'price_asc'), order('价格', 'price_desc')],
};

const MOST = 12;
const WEIGHTS = [180, 200, 220, 230, 240, 250, 260, 300, 320, 330, 400, 420];

const several = { maxSelected: MOST, numberOfLine: 4 };

const weightPanel: FilterPanel = {
  ...several,
  key: 'gramWeights',
  panelName: '克重',
  items: WEIGHTS.map((value) => ({ name: String(value), values: [{ type: 'gramWeights', value }] })),
};

/** Asked for when the panel is opened. */
const materialPanel: FilterPanel = {
  ...several,
  key: 'materialIDs',
  panelName: '面料',
  items: async () => {
    const { data } = await ApiClient.item.getMaterialList();
    return data.items.map(({ id, name }) => ({ name, values: [{ type: 'materialIDs', value: id }] }));
  },
};

export const supplyChainPanels = [
  single('usual', order('综合', 'default')),
  newestPanel,
  pricePanel,
  materialPanel,
  weightPanel,
];

export type SupplyChainChoice = Pick<SupplyChainQuery, 'order' | 'materialIDs' | 'gramWeights' | 'keyword'>;

const asList = (type: string) => (value: unknown) => [type, [value].flat()] as const;

export const toSupplyChainChoice = (filters: FilterMap): SupplyChainChoice =>
  filtersToParam(filters, { materialIDs: asList('materialIDs'), gramWeights: asList('gramWeights') });
