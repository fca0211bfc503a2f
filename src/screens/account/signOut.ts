import { Screen } from '../../components/page/Screen';
import { toFailure } from '../../components/edit/failure';
import { ApiClient } from '../../framework/api/ApiClient';
import { RESPONSE_CODE } from '../../framework/api/responseCodes';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { removeDraftsOfOthers } from '../../utils/drafts/Draft';
import { clearUserData } from '../../utils/user/clearUserData';

/** Has the platform end the login. One that has run out needs no end, and no login screen to end it. */
export const endLogin = async (): Promise<void> => {
  try {
    await ApiClient.user.postUserLogout({}, { isGotoLogin: false, isShowError: false });
  } catch (error) {
    if (toFailure(error).code !== RESPONSE_CODE.RESPONSE_TOKEN_INVALID) throw error;
  }
};

/** Leaves nothing of the user on the phone but the name that the login form offers again. */
export const forgetUser = (): void => {
  clearUserData();
  removeDraftsOfOthers();
  Screen.clearActiveValue(STATEKEYS.ITEMS_LIST_ACTIVE_ITEM);
};
