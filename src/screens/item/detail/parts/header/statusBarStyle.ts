import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';

type BarStyle = 'dark-content' | 'light-content';

/** The style of each open goods page, the top one last. */
const openPages = new Map<string, BarStyle>();

const publish = (): void =>
  Store.update(STATEKEYS.ITEMS_TOP_STATUS_BAR, [...openPages.values()].at(-1) ?? 'light-content');

/** A page that is covered by another one keeps its style for the way back. */
export const setStatusBarStyle = (page: string, style: BarStyle): void => {
  openPages.set(page, style);
  publish();
};

export const removeStatusBarStyle = (page: string): void => {
  openPages.delete(page);
  publish();
};
