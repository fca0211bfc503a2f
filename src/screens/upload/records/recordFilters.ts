import { channelMap, statusMap } from '@/framework/config/enums/shareLog';
import type { Site } from '@/framework/api/records/site';
import type { FilterItem, FilterMap, FilterPanel } from '@/filters/FilterPanel';
import { select, selectedIn } from '@/filters/state/filterMap';
import { everything } from '@/filters/state/items';
import type { RecordQuery } from './recordQuery';

const item = (name: string, type: string, value: number): FilterItem => ({ name, values: [{ type, value }] });

const itemsOf = (names: ReadonlyMap<number, string>, type: string): FilterItem[] => [
  everything,
  ...Array.from(names, ([value, name]) => item(name, type, value)),
];

const panelLayout = { numberOfLine: 3, autoCollapseLine: -1 } as const;

const statusPanel: FilterPanel = {
  ...panelLayout,
  key: 'selectedStatus',
  panelName: '状态',
  items: itemsOf(statusMap, 'status'),
};

const platformPanel: FilterPanel = {
  ...panelLayout,
  key: 'selectedPlatforms',
  panelName: '平台',
  maxSelected: -1,
  items: itemsOf(channelMap, 'channel'),
};

const sitePanel = (sites: readonly Site[]): FilterPanel => ({
  ...panelLayout,
  key: 'selectedSites',
  panelName: '站点',
  items: [everything, ...sites.map(({ zd_name, zdid }) => item(zd_name, 'zdid', zdid))],
});

/** The filters of the records. */
export const recordPanels = (sites: readonly Site[]): FilterPanel[] => [statusPanel, sitePanel(sites), platformPanel];

const valuesIn = (filters: FilterMap, key: string): number[] =>
  selectedIn(filters, { key }).flatMap(({ values }) => values.map(({ value }) => Number(value)));

/** Converts a query to the drawer's filters. */
export const toFilters = (panels: readonly FilterPanel[], { zdid, channels, status }: RecordQuery): FilterMap => {
  const chosen = [status === undefined ? [] : [status], zdid === undefined ? [] : [zdid], channels];
  return panels.reduce<FilterMap>((map, panel, index) => {
    const items = (panel.items as FilterItem[]).filter(({ values }) =>
      chosen[index]?.includes(Number(values[0]?.value)),
    );
    return select(map, panel, items);
  }, {});
};

/** Converts the drawer's filters to a query. */
export const fromFilters = (filters: FilterMap): Pick<RecordQuery, 'zdid' | 'channels' | 'status'> => ({
  status: valuesIn(filters, 'selectedStatus')[0],
  zdid: valuesIn(filters, 'selectedSites')[0],
  channels: valuesIn(filters, 'selectedPlatforms'),
});
