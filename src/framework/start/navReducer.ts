import { CONSTANTS } from '../config/constants';
import { Navigator } from '../navigation/Navigator';
import type { BranchReducer } from '../store/branchReducer';

/** The navigation container has its own state; this branch only handles a login that was dispatched as an action. */
export const navReducer: BranchReducer = (state, action) => {
  if (action.type === CONSTANTS.ACTIONTYPES_LOGGED_IN) Navigator.back();
  return state;
};
