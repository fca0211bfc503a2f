import { FilterDrawer } from '@/filters/drawer/FilterDrawer';
import type { FilterItem, FilterMap, FilterPanel } from '@/filters/FilterPanel';
import { select, selectedIn } from '@/filters/state/filterMap';
import { everything } from '@/filters/state/items';
import { closeDrawer, openDrawer } from '@/parts/drawer/openDrawer';
import { GOODS_RECOMMEND_FILTERS, GOODS_STOCK_FILTERS, type FilterMapIndex } from './goodsFilters';

/** The first option of both tables means all goods. */
const panelOf = (key: keyof FilterMapIndex, panelName: string, choices: typeof GOODS_STOCK_FILTERS) => ({
  key,
  panelName,
  numberOfLine: 3,
  items: choices.map(({ label: name }, value): FilterItem =>
    value === 0 ? everything : { name, values: [{ type: key, value }] },
  ),
});

const stock = panelOf('stockState', '库存状态', GOODS_STOCK_FILTERS);
const recommended = panelOf('recommendedState', '推荐状态', GOODS_RECOMMEND_FILTERS);
const panels: readonly FilterPanel[] = [stock, recommended];

const selectedIndex = (filters: FilterMap, panel: FilterPanel): number =>
  Number(selectedIn(filters, panel)[0]?.values[0]?.value ?? 0);

/** Chooses the goods of one shelf by their stock and by where they are recommended. */
export const showGoodsFilter = (chosen: FilterMapIndex, onSearch: (choice: FilterMapIndex) => void): void => {
  const filters = [stock, recommended].reduce<FilterMap>((map, panel) => {
    const index = chosen[panel.key];
    return index > 0 ? select(map, panel, panel.items.slice(index, index + 1)) : map;
  }, {});
  const confirm = (next: FilterMap): void => {
    onSearch({ stockState: selectedIndex(next, stock), recommendedState: selectedIndex(next, recommended) });
    closeDrawer();
  };
  openDrawer(
    'side_bar_slider_shop_goods_filter',
    <FilterDrawer panelsOf={() => panels} filters={filters} start={{}} onConfirm={confirm} />,
  );
};
