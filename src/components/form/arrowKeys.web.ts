const steps: Record<string, number> = { ArrowLeft: -1, ArrowUp: -1, ArrowRight: 1, ArrowDown: 1 };

/** Lets the arrow keys move the focus between the items with this role. Spread the result over the group's props. */
export const arrowKeys = (role: string): object => ({
  onKeyDown: (event: KeyboardEvent) => {
    const step = steps[event.key];
    if (!step) return;
    const group = event.currentTarget as HTMLElement;
    const items = [...group.querySelectorAll<HTMLElement>(`[role="${role}"]:not([aria-disabled="true"])`)];
    const current = items.findIndex((item) => item.contains(event.target as Node));
    if (current < 0) return;
    event.preventDefault();
    items.at((current + step) % items.length)?.focus();
  },
});
