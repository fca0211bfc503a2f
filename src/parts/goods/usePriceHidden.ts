import { use } from 'react';
import { UserContext } from '../../framework/session/UserContext';
import { isPriceLoginEnabled } from '../../utils/item/isPriceLoginEnabled';

/** Whether a price is hidden until a login. By default the goods' site decides. */
export const usePriceHidden = (
  goods: { zdid?: number },
  isForUsers: boolean = isPriceLoginEnabled(goods).isLimitLogin,
): boolean => {
  const isLogged = Boolean(use(UserContext).user?.isLogged);
  return !isLogged && isForUsers;
};
