import { modalSetVisible } from '../../../components/overlay/modalShow';
import { Toast } from '../../../components/overlay/Toast';
import { Navigator } from '../../../framework/navigation/Navigator';
import { isLoginShown } from '../../../utils/user/openLogin';

/**
 * The login is a screen, and every sheet lies above the screens. While the login is open the sheet makes room, and
 * then comes back as it was. Answers the step that ends this.
 */
export const hideWhileSigningIn = (modalKey?: string): (() => void) => {
  let isHidden = false;
  return Navigator.stackNavigation.addListener('state', () => {
    if (isHidden === isLoginShown()) return;
    isHidden = !isHidden;
    modalSetVisible(modalKey, !isHidden);
    if (isHidden) Toast.hide();
  });
};
