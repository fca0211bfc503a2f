import type { CommonEditScreen } from '@/components/edit/CommonEditScreen';
import { Toast } from '@/components/overlay/Toast';
import { settingBackHandler } from '../login/exitLogin';
import { updateUserInfo } from '@/utils/user/updateUserInfo';

/** Shows success and returns to the security menu, unless the user has left the step meanwhile. */
export const finishChange = ({ page }: Pick<CommonEditScreen, 'page'>, message: string): void => {
  Toast.success(message, 1.5);
  void updateUserInfo();
  if (page.isInSight()) settingBackHandler();
};
