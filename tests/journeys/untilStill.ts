/** Runs in the page: waits until its buttons and texts have stood still for a while, counted in what it draws. */
export const untilStill = async (): Promise<void> => {
  const look = (): string =>
    [...document.querySelectorAll('[role=button], [dir=auto], [role=tab]')]
      .map((view) => {
        const { x, y } = view.getBoundingClientRect();
        return [x, y, view.textContent].join();
      })
      .join();
  let last = '';
  for (let still = 0; still < 15; still += 1) {
    await new Promise(requestAnimationFrame);
    const now = look();
    if (now !== last) still = 0;
    last = now;
  }
};
