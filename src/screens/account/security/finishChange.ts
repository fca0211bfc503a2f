import type { CommonEditScreen } from '../../../components/edit/CommonEditScreen';
import { Toast } from '../../../components/overlay/Toast';
import { settingBackHandler } from '../login/leaveLogin';
import { updateUserInfo } from '../../../utils/user/updateUserInfo';

/** Ends a chain of steps on the security menu, unless the user has left the step meanwhile. */
export const finishChange = ({ unmount }: Pick<CommonEditScreen, 'unmount'>, words: string): void => {
  Toast.success(words, 1.5);
  void updateUserInfo();
  if (!unmount) settingBackHandler();
};
