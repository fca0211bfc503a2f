import { GoodsSortBar } from '@/parts/goods/sort/GoodsSortBar';
import type { SortTab } from '@/parts/goods/sort/sortTabs';
import type { FilterMap } from '../FilterPanel';
import { goodsParams, isFiltering, withFollowedOnly, withSort } from './goodsFilters';
import type { GoodsFilterOptions } from './goodsPanels';
import { showSlideGoodsFilter } from './showSlideGoodsFilter';

interface Props extends GoodsFilterOptions {
  sortTabs: readonly SortTab[];
  /** What the goods below are filtered and sorted by. */
  filters: FilterMap;
  /** What "重置" returns to; nothing chosen if absent. */
  start?: FilterMap;
  /** After a press in the bar. */
  onSort: (filters: FilterMap) => unknown;
  /** After each press in the panel behind "筛选", which stays open over the goods. */
  onFilter: (filters: FilterMap) => unknown;
}

/** Sorts and filters the goods below. */
export const GoodsFilterBar = ({ sortTabs, filters, start, onSort, onFilter, ...offer }: Props) => {
  const { sort, like } = goodsParams(filters);
  const hasFollow = sortTabs.includes('follow');
  const sortBy = (order: string, isFollowing: boolean): unknown => {
    const sorted = withSort(filters, order);
    return onSort(hasFollow ? withFollowedOnly(sorted, isFollowing) : sorted);
  };
  return (
    <GoodsSortBar
      sortTabs={sortTabs}
      filterParams={hasFollow ? { sort, like } : { sort }}
      filtering={isFiltering(filters)}
      onSortTabChange={sortBy}
      onPressFilter={() => showSlideGoodsFilter({ ...offer, filters, start, onUpdate: onFilter })}
    />
  );
};
