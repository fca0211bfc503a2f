/*
 * Turns stored accounts into the user records that the app receives. `signIn` adds a token to such
 * a record, and `oauthUser` does the same for an outside login that is linked to an account.
 */
import type { OauthUser, User } from '@/framework/api/records/user';
import type { Account } from '../world/accounts';
import { userBehind, type OutsideAccount } from '../world/outsideAccounts';
import { openSession } from '../world/sessions';
import type { World } from '../world/World';

export const userRecord = (user: Account): User => {
  // Fields named here stay out of the answer, and everything else in the account is sent. A new
  // internal field must therefore be added to this list.
  const { password: _1, scenario: _2, seller: _3, isPickUpOnly: _4, blockedStalls: _5, payPassword, ...shown } = user;
  return { ...shown, has_pay_password: payPassword !== '' };
};

/**
 * Each call opens a session, so use `userRecord` where only the data is needed.
 */
export const signIn = (world: World, user: Account): User => ({ ...userRecord(user), token: openSession(world, user) });

/** The user behind an outside login, signed in if the login is linked to an account. */
export const oauthUser = (world: World, outside: OutsideAccount): OauthUser => {
  const user = userBehind(world, outside);
  // No session is opened here. The cast is needed because the answer has only the two flags.
  if (!user) return { is_bind_tel: false, is_bind_account: false } as OauthUser;
  return { ...signIn(world, user), is_bind_tel: user.tel !== '', is_bind_account: true };
};
