import type { Flag } from './flag';
import type { Yuan } from './money';

export interface User {
  id: number;
  account: string;
  tel: string;
  /** Only in the answer to a login. */
  token?: string;
  nick: string;
  avatar: string;
  email: string;
  phone: string;
  qq: string;
  /** The Taobao account linked to this one; `wangwang_contact` is the user's contact name there. */
  wangwang: string;
  wangwang_contact: string;
  real_name: string;
  birthday: string;
  has_pay_password: boolean;
  is_shop_role: boolean;
  is_active_qq: Flag;
  is_active_wechat: Flag;
  is_active_wangwang: Flag;
  is_active_apple: Flag;
}

/** The user of a third-party login. There is a token only if an account exists. */
export interface OauthUser extends User {
  is_bind_tel: boolean;
  is_bind_account: boolean;
}

/**
 * What the user sells through: 1 Taobao or Tmall, 2 Pinduoduo, 3 Douyin, 4 Xiaohongshu, 5 abroad, 6 a shop of their
 * own, 7 live, 8 other, 9 1688, 10 WeChat.
 */
export type SellerKind = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10;

export interface SellerIdentity {
  type: SellerKind;
  remark: string;
}

/** The signed-in user with the app's own fields; an empty record when nobody is signed in. */
export interface UserInfo extends Partial<User> {
  /** Empty until the user has declared an identity. */
  identity_auth?: Partial<SellerIdentity>;
}

/** How the user last signed in: the login forms are prefilled with it. */
export interface LoginAccount {
  account?: string;
  tel?: string;
}

/** Money is in yuan. */
export interface UserCount {
  /** The wallet's balance, including that of the old account. */
  balance: Yuan;
  oldBalance: Yuan;
  /** Uploads and shares of the last 90 days. */
  upload_record: number;
  /** The number of pieces that the acting stall has to prepare. */
  stock_num: number;
  browse_history: number;
}

/** Withdrawals, in yuan. The two limits apply until the user is certified. */
export interface WithdrawState {
  withdrawingMoney: Yuan;
  finishMoney: Yuan;
  needAuthPerMoeny: number;
  needAuthTotalMoney: Yuan;
}
