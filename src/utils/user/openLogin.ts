import { Navigator } from '@/framework/navigation/Navigator';
import { isLoginShown } from '@/framework/navigation/pageBelowLogin';
import { Request } from '@/framework/session/Request';

/**
 * Opens the login unless it is open already. Waits for a running screen transition, since navigating during one would
 * be ignored and callers would wait for the login for ever. Before there is a first screen, the login counts as
 * cancelled.
 */
export const openLogin = async (): Promise<void> => {
  while (Navigator.blocked) await Navigator.checkTransition();
  const session = Request.iSession;
  if (!Navigator.stackNavigation.isReady()) session?.onRefreshCancel();
  else if (!session?.onPending) Navigator.to('ROUTES_USER_LOGIN', { title: '请先登录' });
};

/** Waits until the login and all screens opened from it have closed. */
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
