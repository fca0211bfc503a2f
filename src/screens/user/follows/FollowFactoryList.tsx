import { factoryResults } from '../../../filters/factory/factoryResults';
import { FilteredList } from '../../../filters/results/FilteredList';

const followedFactories: typeof factoryResults = {
  ...factoryResults,
  toChoice: (filters, keyword) => ({ ...factoryResults.toChoice(filters, keyword), isCollect: true }),
};

/** The factories that the user has collected. One that is given up stays until the list is read again. */
export const FollowFactoryList = ({ keyword = '' }: { keyword?: string }) => (
  <FilteredList key={keyword} kind={followedFactories} keyword={keyword} />
);
