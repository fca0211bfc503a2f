import type { FilterPanel } from '../../../filters/FilterPanel';
import { sortFilterPanel } from '../../../filters/factory/factoryPanels';
import { factoryResults } from '../../../filters/factory/factoryResults';
import { FilteredList } from '../../../filters/results/FilteredList';
import { itemsOf } from '../../../filters/state/sectionsOf';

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
export const FollowFactoryList = ({ keyword = '' }: { keyword?: string }) => (
  <FilteredList key={keyword} kind={followedFactories} keyword={keyword} />
);
