const steps: Record<string, 1 | -1 | undefined> = { ArrowUp: -1, PageUp: -1, ArrowDown: 1, PageDown: 1 };

type Turn = (step: 1 | -1) => void;

/** Lets the keys turn the pages; spread it over the pager. */
export const pageKeys = (turn: Turn): object => ({
  tabIndex: -1,
  onKeyDown: (event: KeyboardEvent) => {
    const step = steps[event.key];
    // The seek bar handles these keys itself.
    if (!step || event.defaultPrevented) return;
    event.preventDefault();
    // The focused element leaves the screen with its page.
    (event.currentTarget as HTMLElement).focus({ preventScroll: true });
    turn(step);
  },
});

export const pageActions = (_turn: Turn): object => ({});
