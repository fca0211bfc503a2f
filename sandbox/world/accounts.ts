import type { SellerIdentity } from '@/framework/api/records/user';
import { people } from './people';
import { area, type World } from './World';

/** A person who can sign in. */
export interface Account {
  id: number;
  /** The scenario that this person plays, if any. */
  scenario: string;
  account: string;
  tel: string;
  nick: string;
  avatar: string;
  email: string;
  /** The user's contact number; `tel` is the one they sign in with. */
  phone: string;
  qq: string;
  wangwang: string;
  wangwang_contact: string;
  real_name: string;
  birthday: string;
  password: string;
  payPassword: string;
  is_shop_role: boolean;
  is_active_qq: 0 | 1;
  is_active_wechat: 0 | 1;
  is_active_wangwang: 0 | 1;
  is_active_apple: 0 | 1;
  /** What the user sells through, once they have declared it. */
  seller?: SellerIdentity;
  /** May only place pick-up orders. */
  isPickUpOnly: boolean;
  /** Stalls whose goods the user doesn't want to see. */
  blockedStalls: number[];
}

export const LOGIN_PASSWORD = 'tavo123';
export const PAY_PASSWORD = '123456';
export const SMS_CODE = '123456';

export const createAccount = (id: number, given: Partial<Account> & { tel: string }): Account => ({
  id,
  scenario: '',
  account: `tavo${id}`,
  nick: `用户${given.tel.slice(-4)}`,
  avatar: '',
  email: '',
  phone: given.tel,
  qq: '',
  wangwang: '',
  wangwang_contact: '',
  real_name: '',
  birthday: '',
  password: LOGIN_PASSWORD,
  payPassword: PAY_PASSWORD,
  is_shop_role: false,
  is_active_qq: 0,
  is_active_wechat: 0,
  is_active_wangwang: 0,
  is_active_apple: 0,
  isPickUpOnly: false,
  blockedStalls: [],
  ...given,
});

const FIRST_ID = 100001;

const accounts = area(() => {
  const told = Object.entries(people).map(([scenario, person], index) =>
    createAccount(FIRST_ID + index, { ...person, scenario }),
  );
  return new Map(told.map((account) => [account.id, account]));
});

export const addAccount = (world: World, given: Partial<Account> & { tel: string }): Account => {
  const account = createAccount(Math.max(FIRST_ID, ...accounts(world).keys()) + 1, given);
  accounts(world).set(account.id, account);
  return account;
};

/** Frees its phone number and ends its sessions. */
export const removeAccount = (world: World, { id }: Account): void => void accounts(world).delete(id);

export const accountById = (world: World, id: number): Account | undefined => accounts(world).get(id);

export const accountOfScenario = (world: World, scenario: string): Account | undefined =>
  [...accounts(world).values()].find((account) => account.scenario === scenario);

/** By phone number, account name or e-mail, as people type it. */
export const findAccount = (world: World, name: string): Account | undefined =>
  [...accounts(world).values()].find(({ tel, account, email }) => name !== '' && [tel, account, email].includes(name));
