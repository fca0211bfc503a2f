import type { JSHandle, Page } from 'playwright-core';
import type { RouteName } from '../../../src/framework/navigation/routeNames';

interface Stack {
  dispatch: (action: object) => void;
  getRootState: () => { routes: { name: string }[] };
}

interface Fiber {
  memoizedProps?: { ref?: Partial<Stack> };
  child?: Fiber;
  sibling?: Fiber;
}

/** Runs in the page, and looks through what React keeps at its elements: so the app needs no door for tests. */
const findStack = (): Stack => {
  const root = document.querySelector('#root') as unknown as Record<string, Fiber>;
  const key = Object.keys(root).find((name) => name.startsWith('__reactContainer$')) ?? '';
  const open: (Fiber | undefined)[] = [root[key]];
  while (open.length > 0) {
    const fiber = open.pop();
    const stack = fiber?.memoizedProps?.ref;
    if (stack?.dispatch && stack.getRootState) return stack as Stack;
    if (fiber) open.push(fiber.sibling, fiber.child);
  }
  throw new Error('There are no screens yet');
};

/** The app's screens, to be opened with records that no address could hold. */
export const screenStack = async (page: Page) => {
  const stack: JSHandle<Stack> = await page.evaluateHandle(findStack);
  return {
    /** In place of the one above the tabs. */
    open: (name: RouteName, params?: object): Promise<void> =>
      stack.evaluate(
        ({ dispatch, getRootState }, payload) =>
          dispatch({ type: getRootState().routes.length > 1 ? 'REPLACE' : 'PUSH', payload }),
        { name, params },
      ),
    top: (): Promise<string | undefined> => stack.evaluate((screens) => screens.getRootState().routes.at(-1)?.name),
  };
};
