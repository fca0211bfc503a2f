/*
 * Offers three logins for each outside firm and ties them to accounts of the world. A tie is
 * stored on both sides, as `userId` in the login and as an `is_active_` flag in the account, so
 * linking and unlinking change both together. A lookup goes from firm and id to the login, and
 * from there to the account behind it, if there is one.
 */
import { accountById, accountOfScenario, type Account } from './accounts';
import { area, type World } from './World';

export const firms = ['qq', 'wechat', 'wangwang', 'apple'] as const;

export type Firm = (typeof firms)[number];

/** An account at another service that can be used to sign in. */
export interface OutsideAccount {
  id: string;
  firm: Firm;
  name: string;
  /** Describes the account on the page where it is chosen. */
  about: string;
  userId?: number;
}

/**
 * The first two logins of a firm start out tied, in step with the flags that these two scenarios
 * have in `people`.
 */
const outsideAccounts = area((world) =>
  firms.flatMap((firm): OutsideAccount[] => [
    {
      id: `${firm}-1`,
      firm,
      name: '小满',
      about: '已绑定手机',
      userId: accountOfScenario(world, 'buyer-full')?.id,
    },
    {
      id: `${firm}-2`,
      firm,
      name: '阿禾',
      about: '有账号，没有手机号',
      userId: accountOfScenario(world, 'no-phone')?.id,
    },
    { id: `${firm}-3`, firm, name: '初来', about: '还没有账号' },
  ]),
);

export const outsideAccountsOf = (world: World, firm: Firm): OutsideAccount[] =>
  outsideAccounts(world).filter((account) => account.firm === firm);

export const findOutsideAccount = (world: World, firm: Firm, id: string): OutsideAccount | undefined =>
  outsideAccountsOf(world, firm).find((account) => account.id === id);

export const userBehind = (world: World, { userId }: OutsideAccount): Account | undefined =>
  userId === undefined ? undefined : accountById(world, userId);

/**
 * Replaces an earlier `userId` without asking, so check `isFreeFor` first.
 */
export const linkOutside = (outside: OutsideAccount, user: Account): void => {
  outside.userId = user.id;
  user[`is_active_${outside.firm}`] = 1;
  if (outside.firm === 'wangwang') user.wangwang = outside.name;
};

/** An outside login that is linked to another account has to be unlinked there first. */
export const isFreeFor = ({ userId }: OutsideAccount, user: Account): boolean =>
  userId === undefined || userId === user.id;

/**
 * Goes through all logins of the firm, since more than one may point to this user. Without a
 * `userId` a login is free for anyone again.
 */
export const unlinkOutside = (world: World, firm: Firm, user: Account): void => {
  for (const outside of outsideAccountsOf(world, firm)) if (outside.userId === user.id) outside.userId = undefined;
  user[`is_active_${firm}`] = 0;
  if (firm === 'wangwang') user.wangwang = '';
};
