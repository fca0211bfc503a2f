import { Navigator } from '../../framework/navigation/Navigator';
import { Request } from '../../framework/session/Request';

export const isLoginShown = (): boolean =>
  Navigator.getNavigationState().routes?.some(({ name }) => name === 'ROUTES_USER_LOGIN') ?? false;

/**
 * Opens the login unless one is open. A move made while a screen still slides in would be dropped, and whoever waits
 * for the login would wait for ever. So would whoever needs one before there is a first screen: they go without.
 */
export const openLogin = async (): Promise<void> => {
  while (Navigator.blocked) await Navigator.checkTransition();
  const session = Request.iSession;
  if (!Navigator.stackNavigation.isReady()) session?.onRefreshCancel();
  else if (!session?.onPending) Navigator.to('ROUTES_USER_LOGIN', { title: '请先登录' });
};

/** Waits until the login and all that it opened have left the screen. */
export const whenLoginClosed = async (): Promise<void> => {
  await new Promise<void>((resolve) => {
    if (!isLoginShown()) return resolve();
    const stop = Navigator.stackNavigation.addListener('state', () => {
      if (isLoginShown()) return;
      stop();
      resolve();
    });
  });
  await Navigator.checkTransition();
};
