import { Navigator } from './Navigator';
import type { RouteName } from './routeNames';
import type { Move } from './ScreenParams';

/**
 * The page on which some work began. People go on while it waits for an answer: ask here before money moves, before
 * anything final, and before showing something; to open or close screens, use its own moves.
 */
export interface Page {
  /** It may be covered by other screens. */
  isOpen: () => boolean;
  /** No other screen covers it. */
  isInSight: () => boolean;
  /** `Navigator.to`, if the page is still in sight. All three tell whether it was. */
  to: (...move: Move) => boolean;
  replace: (...move: Move) => boolean;
  back: (name?: RouteName, params?: object) => boolean;
  /** `back`, to its end. Resolves with the page below, unless people had left meanwhile. */
  close: (name?: RouteName) => Promise<Page | undefined>;
}

export const pageOf = (isOpen: () => boolean, isOnTop: () => boolean): Page => {
  const isInSight = (): boolean => isOpen() && isOnTop();
  const moveIfInSight = (move: () => void): boolean => {
    if (!isInSight()) return false;
    const transition = Navigator.checkTransition();
    if (transition === true) move();
    // `Navigator` would drop it, and nobody would press again.
    else void transition.then(() => isInSight() && move());
    return true;
  };
  const back: Page['back'] = (name, params) => moveIfInSight(() => Navigator.back(name, params));
  return {
    isOpen,
    isInSight,
    to: (...move) => moveIfInSight(() => Navigator.to(...move)),
    replace: (...move) => moveIfInSight(() => Navigator.replace(...move)),
    back,
    close: async (name) => {
      // While another screen opens, `back` waits for that, and nobody would wait for `back`.
      if (Navigator.blocked) await Navigator.checkTransition();
      if (!back(name)) return undefined;
      await Navigator.checkTransition();
      return currentPage();
    },
  };
};

/** The screen or tab in sight now, for functions; class components have `this.page`. */
export const currentPage = (): Page => {
  const { routes = [], index = 0 } = Navigator.getNavigationState();
  const key = routes[index]?.key;
  const resets = key && Navigator.resetCountOf(key);
  const inSight = (): string | undefined =>
    Navigator.stackNavigation.isReady() ? Navigator.stackNavigation.getCurrentRoute()?.key : undefined;
  const leaf = inSight();
  return pageOf(
    () =>
      !key ||
      ((Navigator.getNavigationState().routes?.some((route) => route.key === key) ?? false) &&
        Navigator.resetCountOf(key) === resets),
    () => inSight() === leaf,
  );
};
