const steps: Record<string, 1 | -1 | undefined> = { ArrowLeft: -1, ArrowDown: -1, ArrowRight: 1, ArrowUp: 1 };

/** Lets the arrow keys move a slider. Spread the result over its props. */
export const sliderKeys = (onStep: (step: 1 | -1) => void): object => ({
  onKeyDown: (event: KeyboardEvent) => {
    const step = steps[event.key];
    if (!step) return;
    event.preventDefault();
    onStep(step);
  },
});
