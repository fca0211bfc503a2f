const WAY = 10;

const ways: Record<string, [dx: number, dy: number] | undefined> = {
  ArrowLeft: [-WAY, 0],
  ArrowRight: [WAY, 0],
  ArrowUp: [0, -WAY],
  ArrowDown: [0, WAY],
};

/** Lets the arrow keys do what a finger does; spread it over what is dragged. */
export const dragKeys = (onDrag: (dx: number, dy: number) => void): object => ({
  tabIndex: 0,
  onKeyDown: (event: KeyboardEvent) => {
    const way = ways[event.key];
    if (!way) return;
    event.preventDefault();
    onDrag(...way);
  },
});
