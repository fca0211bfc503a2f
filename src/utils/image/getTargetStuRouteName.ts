import { Navigator } from '@/framework/navigation/Navigator';

/** Two routes show image-search results: a new search opens under the name that isn't on top. */
export const getTargetStuRouteName = (): 'ROUTES_SEARCH_STU_RESULT' | 'ROUTES_SEARCH_STU_RESULT_ALT' =>
  Navigator.getNavigationState().routes?.at(-1)?.name === 'ROUTES_SEARCH_STU_RESULT'
    ? 'ROUTES_SEARCH_STU_RESULT_ALT'
    : 'ROUTES_SEARCH_STU_RESULT';
