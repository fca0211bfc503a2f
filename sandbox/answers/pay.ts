import { walletOf } from '../world/wallets';
import { signedIn, type Answers } from './answer';

export const pay: Answers<'pay'> = {
  getAccountInfo: (world, _params, caller) => {
    const user = signedIn(caller);
    const { old, ...account } = walletOf(world, user);
    return { account: { ...account, isSecret: user.payPassword !== '' }, old: { money: old } };
  },
};
