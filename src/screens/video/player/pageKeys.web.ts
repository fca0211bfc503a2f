const steps: Record<string, 1 | -1 | undefined> = { ArrowUp: -1, PageUp: -1, ArrowDown: 1, PageDown: 1 };

type Turn = (step: 1 | -1) => void;

/** Lets the keys turn the pages; spread it over the pager. */
export const pageKeys = (turn: Turn): object => ({
  tabIndex: -1,
  onKeyDown: (event: KeyboardEvent) => {
    const step = steps[event.key];
    // The seek bar has its own use for them.
    if (!step || event.defaultPrevented) return;
    event.preventDefault();
    // What had the focus goes out of reach together with its page.
    (event.currentTarget as HTMLElement).focus({ preventScroll: true });
    turn(step);
  },
});

export const pageActions = (_turn: Turn): object => ({});
