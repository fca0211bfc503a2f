import { modalSetVisible } from '../../../components/overlay/modalShow';
import { Toast } from '../../../components/overlay/Toast';
import { Navigator } from '../../../framework/navigation/Navigator';
import { isLoginShown } from '../../../utils/user/openLogin';

/**
 * The login is a screen, and sheets lie above all screens: hides the sheet while the login is open, and then shows it
 * again. Returns the function that stops this.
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
