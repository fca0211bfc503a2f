import { Navigator } from '@/framework/navigation/Navigator';
import { isLoginShown, pageBelowLogin } from '@/framework/navigation/pageBelowLogin';
import { userId } from '@/framework/session/userId';

/**
 * Tells when the login opens and closes. `isBack`: people are on the page again from which it was opened, and nobody else
 * has signed in. Returns the function that stops this.
 */
export const watchLogin = (onChange: (isOpen: boolean, isBack: boolean) => void): (() => void) => {
  let isOpen = false;
  let page: string | undefined;
  let user: number | undefined;
  return Navigator.stackNavigation.addListener('state', () => {
    if (isOpen === isLoginShown()) return;
    isOpen = !isOpen;
    const isBack = page === pageBelowLogin()?.key && (!user || user === userId());
    [page, user] = [pageBelowLogin()?.key, userId()];
    onChange(isOpen, isBack);
  });
};
