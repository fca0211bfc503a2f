import type { JSHandle, Page } from 'playwright-core';
import { findStack } from '../../../scripts/lib/findStack.mjs';
import type { RouteName } from '@/framework/navigation/routeNames';

interface Stack {
  dispatch: (action: object) => void;
  getRootState: () => { routes: { name: string }[] };
}

/** The app's screens, to be opened with records that no address could hold. */
export const screenStack = async (page: Page) => {
  const stack = (await page.evaluateHandle(findStack)) as JSHandle<Stack>;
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
