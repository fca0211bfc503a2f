/** Runs in the page: waits until an element stands still; false when a finger can't reach it there. */
export const waitUntilStill = async (element: Element): Promise<boolean> => {
  let last = '';
  // What is about to move has begun to after four frames.
  for (let still = 0; still < 4; still += 1) {
    await new Promise(requestAnimationFrame);
    const { x, y } = element.getBoundingClientRect();
    const now = [x, y].join();
    if (now !== last) still = 0;
    last = now;
  }
  // Rows of chips can be drawn into sight; a whole page beside this one belongs to another tab.
  let isOnPage = element.isConnected;
  for (let view: Element | null = element; view; view = view.parentElement) {
    const { left, right, width } = view.getBoundingClientRect();
    if (width > innerWidth * 0.9 && (right < 1 || left > innerWidth - 1)) isOnPage = false;
  }
  return isOnPage;
};
