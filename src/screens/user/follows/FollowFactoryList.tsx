import { useRef, useState } from 'react';
import { useChanges } from '../../../components/base/useChanges';
import type { FilterPanel } from '../../../filters/FilterPanel';
import { sortFilterPanel } from '../../../filters/factory/factoryPanels';
import { factoryResults } from '../../../filters/factory/factoryResults';
import { FilteredList } from '../../../filters/results/FilteredList';
import { itemsOf } from '../../../filters/state/sectionsOf';
import { FactoryPages, type FactoryFilters } from '../../../parts/factory/FactoryPages';

/** Without the option "我的收藏": all of these are followed. */
const orders = { ...sortFilterPanel, items: itemsOf(sortFilterPanel).slice(0, 2) };

const withOwnOrders = (panels: readonly FilterPanel[]): FilterPanel[] =>
  panels.map((panel) => (panel.key === orders.key ? orders : panel));

const followedFactories: typeof factoryResults = {
  ...factoryResults,
  toChoice: (filters, keyword) => ({ ...factoryResults.toChoice(filters, keyword), isCollect: true }),
  get firstPanels() {
    return withOwnOrders(factoryResults.firstPanels ?? []);
  },
  loadPanels: async (filters) => {
    const { main, others } = await factoryResults.loadPanels(filters);
    return { main: withOwnOrders(main), others };
  },
};

/** The factories that the user follows. An unfollowed one stays until the list is reloaded. */
export const FollowFactoryList = ({ keyword = '' }: { keyword?: string }) => {
  const pages = useRef<FactoryPages>(undefined);
  const [kind] = useState(() => ({
    ...followedFactories,
    open: (filters: FactoryFilters) => (pages.current = new FactoryPages(filters)),
  }));
  useChanges('factories', (followed) => {
    const shown = pages.current?.view.rows.map(({ id }) => id);
    return followed.flat().every((id) => shown?.includes(id)) ? undefined : pages.current?.reload();
  });
  return <FilteredList key={keyword} kind={kind} keyword={keyword} />;
};
