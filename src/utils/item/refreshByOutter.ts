import { Navigator } from '../../framework/navigation/Navigator';

/** Puts another goods in the place of the one whose page is on top, for what lies over all screens. */
export const refreshByOutter = (id: number | string): void => Navigator.replace('ROUTES_ITEM_DETAIL', { id });
