import { ApiClient } from '../../framework/api/ApiClient';
import type { Factory, FactoryListQuery } from '../../framework/api/records/factory';
import { retryOnNetworkError } from '../../utils/common/retryOnNetworkError';
import { getShuffleList } from '../../utils/common/getShuffleList';
import { isLastPage } from '../list/isLastPage';
import { Pages, type PageOf } from '../list/Pages';
import { cacheCollects } from './factoryFollows';

/** What the factories are filtered and sorted by. */
export type FactoryFilters = Omit<FactoryListQuery, 'page' | 'pageSize'>;

const PAGE_SIZE = 30;
const KINDS: NonNullable<FactoryListQuery['types']> = [0, 1, 2];

/** Strength factories come first on each page, in random order, so that none is always at the top. */
const withStrongFirst = (factories: readonly Factory[]): Factory[] => {
  const strong = factories.filter(({ isStrength }) => isStrength);
  return [...getShuffleList(strong), ...factories.filter(({ isStrength }) => !isStrength)];
};

/** The factories of the directory, of the user's collected ones or of a search. */
export class FactoryPages extends Pages<Factory, FactoryFilters> {
  override keyOf = ({ id }: Factory): number => id;

  protected override async fetchPage(page: number, filters: FactoryFilters): Promise<PageOf<Factory>> {
    const { sort = 'created', types = filters.type === undefined ? KINDS : undefined } = filters;
    const query = { ...filters, sort, types, page, pageSize: PAGE_SIZE };
    const { data } = await retryOnNetworkError(() => ApiClient.factory.getFactoryList(query));
    cacheCollects(data.items);
    return { rows: withStrongFirst(data.items), isLast: isLastPage(data, page, PAGE_SIZE) };
  }
}
