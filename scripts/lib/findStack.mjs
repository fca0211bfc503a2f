/**
 * Finds the app's navigation in React's fibers, so that the app needs no code for tests. Also runs in a browser's page,
 * so it uses nothing from outside. `root` is a fiber; in a browser that of the page.
 */
export const findStack = (root) => {
  const page = root ? undefined : document.querySelector('#root');
  const open = [root ?? page[Object.keys(page).find((name) => name.startsWith('__reactContainer$'))]];
  while (open.length > 0) {
    const fiber = open.pop();
    const stack = fiber?.memoizedProps?.ref;
    if (stack?.dispatch && stack.getRootState) return stack;
    if (fiber) open.push(fiber.sibling, fiber.child);
  }
  throw new Error('There are no screens yet');
};
