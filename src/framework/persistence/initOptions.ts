import type { BranchReducer } from '../store/branchReducer';

interface GivenOptions {
  entryRoute?: string;
  state?: Record<string, unknown>;
  reducers?: Record<string, BranchReducer>;
  reducerWhiteList?: readonly string[];
}

/** Adds the navigation's branch to the options of the Store. */
export const initOptions = <Options extends GivenOptions>(options: Options, navReducer: BranchReducer) => {
  const { entryRoute = 'main', state, reducers, reducerWhiteList = [] } = options;
  const nav = { index: 0, routes: [{ routeName: entryRoute, key: entryRoute }] };
  return {
    ...options,
    state: { ...state, nav },
    reducers: { ...reducers, nav: navReducer },
    reducerWhiteList: [...reducerWhiteList],
  };
};
