import { ApiClient } from '../../framework/api/ApiClient';
import type { ImAccount } from '../../framework/api/records/chat';
import { forThisUser } from '../user/forThisUser';

export const EChatAccountType = { BUYER: 0, SELLER: 1 } as const;
export type EChatAccountType = (typeof EChatAccountType)[keyof typeof EChatAccountType];

const marks = { [EChatAccountType.BUYER]: 'u:', [EChatAccountType.SELLER]: 's:' };

/** Whose chat account it is; nothing for another kind of id. */
export const checkAccoutType = (account = ''): EChatAccountType | undefined =>
  [EChatAccountType.SELLER, EChatAccountType.BUYER].find((type) => account.includes(marks[type]));

/** The stall behind a chat account. */
export const shopIdOf = (account = ''): number | undefined =>
  checkAccoutType(account) === EChatAccountType.SELLER ? Number(account.split(':')[1]) : undefined;

let own: ImAccount | undefined;

/** The user's own chat account. */
export const getAccount = async (): Promise<ImAccount> => {
  own = (await forThisUser(ApiClient.tencent_cloud.getAccount({}, { isGotoLogin: false }))).data;
  return own;
};

/** As it was known at the last login; nothing for somebody who isn't signed in. */
export const getAccountSync = (): ImAccount | undefined => own;

export const clearAccount = (): void => {
  own = undefined;
};

export const getAccountByShopID = async (shopID: number): Promise<ImAccount> =>
  (await ApiClient.tencent_cloud.getAccountByShopID({ shopID })).data;
