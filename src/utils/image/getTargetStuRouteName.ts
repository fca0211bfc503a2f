import { Navigator } from '../../framework/navigation/Navigator';
import { ROUTES } from '../../framework/navigation/routeNames';

/** Two routes show image-search results: a new search opens under the name that isn't on top. */
export const getTargetStuRouteName = (): 'ROUTES_SEARCH_STU_RESULT' | 'ROUTES_SEARCH_STU_RESULT_ALT' =>
  Navigator.getNavigationState().routes?.at(-1)?.name === ROUTES.ROUTES_SEARCH_STU_RESULT
    ? ROUTES.ROUTES_SEARCH_STU_RESULT_ALT
    : ROUTES.ROUTES_SEARCH_STU_RESULT;
