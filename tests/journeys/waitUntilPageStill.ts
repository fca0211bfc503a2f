/**
 * Runs in the page: waits until its buttons and texts have stood still for a while, counted in what it draws. Covered
 * screens and what is there for the eye alone, such as a hint's finger, may move on.
 */
export const waitUntilPageStill = async (): Promise<void> => {
  const ignored = '[inert], [inert] *, [aria-hidden=true], [aria-hidden=true] *';
  const look = (): string =>
    [...document.querySelectorAll('[role=button], [dir=auto], [role=tab]')]
      .filter((view) => !view.matches(ignored))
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
