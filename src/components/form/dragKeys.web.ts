const STEP = 10;

const directions: Record<string, [dx: number, dy: number] | undefined> = {
  ArrowLeft: [-STEP, 0],
  ArrowRight: [STEP, 0],
  ArrowUp: [0, -STEP],
  ArrowDown: [0, STEP],
};

/** Lets the arrow keys drag. Spread the result over the draggable view's props. */
export const dragKeys = (onDrag: (dx: number, dy: number) => void): object => ({
  tabIndex: 0,
  onKeyDown: (event: KeyboardEvent) => {
    const direction = directions[event.key];
    if (!direction) return;
    event.preventDefault();
    onDrag(...direction);
  },
});
