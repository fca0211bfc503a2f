import { use } from 'react';
import { UserContext } from '../../framework/session/UserContext';
import { isPriceLoginEnabled } from '../../utils/item/isPriceLoginEnabled';

/** Whether a price waits for a login, by default as the goods' site wants it. */
export const usePriceHidden = (
  goods: { zdid?: number },
  isForUsers: boolean = isPriceLoginEnabled(goods).isLimitLogin,
): boolean => {
  const isLogged = Boolean(use(UserContext).user?.isLogged);
  return !isLogged && isForUsers;
};
