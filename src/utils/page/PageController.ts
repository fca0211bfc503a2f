/** Holds the one mounted screen of its kind, so that code elsewhere can drive it. */
export class PageController<Page extends object> {
  current?: Page;

  isExist(): boolean {
    return this.current !== undefined;
  }

  set(page: Page): void {
    this.current = page;
  }

  unset(): void {
    this.current = undefined;
  }
}
