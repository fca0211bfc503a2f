/** Runs in the page, and looks through what React keeps at its elements: so the app needs no door for tests. */
export const findStack = () => {
  const root = document.querySelector('#root');
  const open = [root[Object.keys(root).find((name) => name.startsWith('__reactContainer$'))]];
  while (open.length > 0) {
    const fiber = open.pop();
    const stack = fiber?.memoizedProps?.ref;
    if (stack?.dispatch && stack.getRootState) return stack;
    if (fiber) open.push(fiber.sibling, fiber.child);
  }
  throw new Error('There are no screens yet');
};
