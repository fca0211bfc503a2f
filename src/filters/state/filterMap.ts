import type { FilterChange, FilterInfo, FilterMap, FilterPanel } from '../FilterPanel';
import { checkIsSelect, mergeItems } from './items';

export const updateFilters = (
  info: FilterInfo | undefined,
  { panel, addItems, removeItems }: FilterChange,
): FilterInfo => ({ panel, selectedItems: mergeItems(info?.selectedItems, addItems, removeItems) });

export const applyChanges = (filters: FilterMap, changes: readonly FilterChange[]): FilterMap =>
  changes.reduce<FilterMap>(
    (map, change) => ({ ...map, [change.panel.key]: updateFilters(map[change.panel.key], change) }),
    filters,
  );

/** Whether a change does anything. */
export const isChange = ({ addItems = [], removeItems = [] }: FilterChange): boolean =>
  addItems.length + removeItems.length > 0;

/** What a bar begins with. */
export const getDefaultFilterInfos = (panels: readonly FilterPanel[]): FilterMap =>
  Object.fromEntries(
    panels.flatMap((panel) => (panel.defaultValue ? [[panel.key, { panel, selectedItems: panel.defaultValue }]] : [])),
  );

/** The choices in a panel and in its child panels, whose keys begin with its own. */
export const familyOf = (filters: FilterMap, { key }: Pick<FilterPanel, 'key'>): FilterInfo[] =>
  Object.entries(filters)
    .filter(([name, { selectedItems }]) => selectedItems.length > 0 && (name === key || name.startsWith(`${key}_`)))
    .map(([, info]) => info);

export const isPanelSelect = (filters: FilterMap, panel: FilterPanel): boolean => familyOf(filters, panel).length > 0;

/** Changes that leave a panel and its child panels without a choice. */
export const clearFamily = (filters: FilterMap, panel: FilterPanel): FilterChange[] =>
  familyOf(filters, panel).map((info) => ({ panel: info.panel, removeItems: info.selectedItems }));

export const clearSinglePanel = (filters: FilterMap, { panel }: Pick<FilterInfo, 'panel'>): FilterMap => ({
  ...filters,
  [panel.key]: { panel, selectedItems: [] },
});

/**
 * Keeps a check in the bar and the same choice in the side panel at one: whichever of the two has changed decides.
 */
export const syncFilters = (
  check: FilterPanel | undefined,
  property: FilterPanel | undefined,
  before: FilterMap,
  after: FilterMap,
): FilterMap => {
  const [item] = Array.isArray(check?.items) ? check.items : [];
  if (!check || !property || !item) return after;
  const stateOf = (map: FilterMap, { key }: FilterPanel): boolean => checkIsSelect(map[key], item);
  const isChosen = stateOf(before, check) === stateOf(after, check) ? stateOf(after, property) : stateOf(after, check);
  const change = isChosen ? { addItems: [item] } : { removeItems: [item] };
  return applyChanges(after, [
    { panel: after[check.key]?.panel ?? check, ...change },
    { panel: after[property.key]?.panel ?? property, ...change },
  ]);
};
