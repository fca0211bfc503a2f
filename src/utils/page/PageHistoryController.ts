/**
 * The route keys of stacked screens of one kind, in the order of their opening. Those that are covered skip their
 * redraws: they ask `isLast`.
 */
export class PageHistoryController {
  routes: string[] = [];

  /** Also for a screen that is on top again. */
  setRoute(key: string): void {
    this.removeRoute(key);
    this.routes.push(key);
  }

  /** The last one, unless another is named: a screen that was replaced goes after its successor has come. */
  removeRoute(key = this.routes.at(-1)): void {
    this.routes = this.routes.filter((route) => route !== key);
  }

  isLast(key: string): boolean {
    return this.routes.length === 0 || this.routes.at(-1) === key;
  }
}
