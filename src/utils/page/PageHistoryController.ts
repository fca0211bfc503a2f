/**
 * The route keys of stacked screens of one kind, in the order in which they were opened. Covered screens check `isLast`
 * to skip rendering.
 */
export class PageHistoryController {
  routes: string[] = [];

  /** Also called when a screen is on top again. */
  setRoute(key: string): void {
    this.removeRoute(key);
    this.routes.push(key);
  }

  /**
   * Removes the last one by default. A replaced screen names its own key, because it unmounts after its successor has
   * opened.
   */
  removeRoute(key = this.routes.at(-1)): void {
    this.routes = this.routes.filter((route) => route !== key);
  }

  isLast(key: string): boolean {
    return this.routes.length === 0 || this.routes.at(-1) === key;
  }
}
