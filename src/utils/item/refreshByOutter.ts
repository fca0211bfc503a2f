import { Navigator } from '../../framework/navigation/Navigator';
import { ROUTES } from '../../framework/navigation/routeNames';

/** Puts another goods in the place of the one whose page is on top, for what lies over all screens. */
export const refreshByOutter = (id: number | string): void => Navigator.replace(ROUTES.ROUTES_ITEM_DETAIL, { id });
