import type { Dictionary } from '@/framework/api/records/dictionary';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import type { FilterItem, FilterPanel } from '../FilterPanel';

export const PropertyFilterType = {
  color: 'color',
  size: 'size',
  feature: 'feature',
  like: 'like',
  service: 'service',
} as const;

export const PropertyType = {
  size: 'size',
  color: 'color',
  feature: 'fature',
  like: 'like',
  service: 'service',
} as const;
export type PropertyType = (typeof PropertyType)[keyof typeof PropertyType];

const item = (type: string, name: string, value: number | string): FilterItem => ({ name, values: [{ type, value }] });

const { color, size, feature, like, service } = PropertyFilterType;

/** The feature of goods that are sold before they are made. */
export const PRESELL = 'preSelling';

export const followedStalls = item(like, '关注的档口', 'follow');

const sources: Record<PropertyType, { name: string; read: (dictionary: Partial<Dictionary>) => FilterItem[] }> = {
  color: {
    name: '颜色',
    read: ({ color: colours }) => Object.values((colours ?? []) as string[]).map((name) => item(color, name, name)),
  },
  size: { name: '尺码', read: ({ size: sizes = [] }) => sizes.map((name) => item(size, name, name)) },
  fature: {
    name: '宝贝特色',
    read: ({ feature: features = [] }) => [
      // The goods index has two kinds of these: those that aren't features go into `like`.
      ...features.map((one) => item(one.feature ? feature : like, one.title, one.key)),
      item(feature, '预售', PRESELL),
    ],
  },
  like: { name: '我喜欢', read: () => [item(like, '进过货的档口', 'buy'), followedStalls] },
  service: { name: '服务', read: ({ service: all = [] }) => all.map(({ id, title }) => item(service, title, id)) },
};

export const getPropertyFilterPanelKey = (type: PropertyType): string => `${type}_FilterPanel`;

/** A panel for one kind of the platform dictionary's entries, with any number of choices. */
export const getPropertyFilterPanel = (type: PropertyType): FilterPanel => {
  const { name, read } = sources[type];
  return {
    key: getPropertyFilterPanelKey(type),
    panelName: name,
    maxSelected: -1,
    numberOfLine: 3,
    // A bar is built once, perhaps before the dictionary has arrived.
    get items() {
      return read(Store.get(STATEKEYS.DICTIONARY) ?? {});
    },
  };
};
