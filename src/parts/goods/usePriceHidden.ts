import { use } from 'react';
import { UserContext } from '@/framework/session/UserContext';
import { isPriceLoginEnabled } from '@/utils/item/isPriceLoginEnabled';

/** In place of a price where there is no room for a button. */
export const HIDDEN_PRICE = '登录可见';

/** Whether a price is hidden until a login. By default the goods' site decides. */
export const usePriceHidden = (
  goods: { zdid?: number },
  isForUsers: boolean = isPriceLoginEnabled(goods).isLimitLogin,
): boolean => {
  const isLogged = Boolean(use(UserContext).user?.isLogged);
  return !isLogged && isForUsers;
};
