/**
 * The route keys of stacked screens of one kind, in the order of their opening. Those that are covered skip their
 * redraws: they ask `isLast`.
 */
export class PageHistoryController {
  routes: string[] = [];

  setRoute(key: string): void {
    this.routes.push(key);
  }

  removeRoute(): void {
    this.routes.pop();
  }

  isLast(key: string): boolean {
    return this.routes.length === 0 || this.routes.at(-1) === key;
  }
}
