import { Navigator } from '@/framework/navigation/Navigator';

/** Replaces the goods page on top with another goods, for views that lie over all screens. */
export const refreshByOutter = (id: number | string): void => Navigator.replace('ROUTES_ITEM_DETAIL', { id });
