import { Navigator } from '@/framework/navigation/Navigator';
import type { RouteName } from '@/framework/navigation/routeNames';
import type { ParamsOf } from '@/framework/navigation/ScreenParams';
import { routeBelow } from '../openEntry';

type Search = Pick<NonNullable<ParamsOf<'ROUTES_SEARCH_RESULT'>>, 'type' | 'keyword'>;

const FACTORIES = '找工厂';

/** Parameters of the earlier search, such as its category, don't apply to a new keyword. */
const clearedParams = {
  sort: undefined,
  cate_pid: undefined,
  cate_id: undefined,
  selectRecommendCateId: undefined,
  selectRecommendCateName: undefined,
};

/** Opens the results of a search. A result screen directly below the search field is reused. */
export const showResults = async (
  search: Search,
  toRouteName?: Extract<RouteName, 'ROUTES_USER_FOLLOW_SEARCH_RESULT'>,
): Promise<void> => {
  if (toRouteName) return Navigator.to(toRouteName, search);
  if (search.keyword === FACTORIES) return Navigator.to('ROUTES_FACTORY_LIST');
  if (routeBelow() !== 'ROUTES_SEARCH_RESULT') return Navigator.to('ROUTES_SEARCH_RESULT', search);
  Navigator.back();
  await Navigator.checkTransition();
  Navigator.setParams({ ...clearedParams, type: search.type, keyword: search.keyword });
};
