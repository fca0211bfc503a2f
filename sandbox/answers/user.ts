/*
 * Answers requests about the user's own account: the profile, seller details, preferences, linked
 * outside logins, phone number and logout. Most methods read or change the account that `signedIn`
 * returns, and changes are made directly on that object. `userRecord` turns it into what the app
 * gets to see.
 */
import { spendCode } from '../world/codes';
import { unlinkOutside } from '../world/outsideAccounts';
import { closeSession, userOf } from '../world/sessions';
import { stallsRunBy } from '../world/stalls/stalls';
import { checkFree, linkOwn, outsideAccount } from './account';
import { signedIn, type Answers } from './answer';
import { deregister } from './deregister';
import { userRecord } from './userRecord';
import { oldBills } from './bills';
import { followed } from './followed';

/**
 * The handlers of `followed` and `oldBills` are spread in first, so a method below with the same
 * name would replace theirs.
 */
export const user: Answers<'user'> = {
  ...followed,
  ...oldBills,

  /** A former token is refused in the parameters, too. */
  getUserInfo: (world, { token }, caller) =>
    userRecord(signedIn({ ...caller, user: token ? userOf(world, token) : caller.user })),
  /**
   * The parameter `wangwang` is the contact, `wangwang_contact` in the record, whose own `wangwang` is the linked
   * account.
   */
  postUserInfo: (world, { wangwang: wangwang_contact, ...given }, caller) => {
    const user = signedIn(caller);
    Object.assign(user, { wangwang_contact }, given);
    // The stalls that the user runs take over the new contact. Without one they keep what they
    // have.
    for (const stall of stallsRunBy(world, user)) stall.wangwang = wangwang_contact || stall.wangwang;
  },
  postUserLogout: (world, _params, caller) => closeSession(world, caller.token),

  getAuthentication: (_world, _params, caller) => signedIn(caller).seller,
  postAuthentication: (_world, { type, remark = '' }, caller) => {
    signedIn(caller).seller = { type, remark };
  },
  getUserPickUpInfo: (_world, _params, caller) => ({ isOnlySelfPickUpOrder: signedIn(caller).isPickUpOnly }),
  // The app gets a single string: stalls 3 and 8 give "3,8".
  getUserBlockShops: (_world, _params, caller) => ({ shop_ids: signedIn(caller).blockedStalls.join(',') }),

  getCustomerServiceUrl: (_world, { type }) => (type === 'customer_service_qq' ? '/pages/keqq' : '/pages/kefu'),
  getCustomerServiceUrlWithoutAuth: () => ({ keFuUrl: '/pages/kefu', qq: '/pages/keqq' }),
  getWangWangAuth: () => ({ url: '/outside/wangwang/login' }),
  getConnectWangWang: () => '/outside/wangwang/bind',
  // Differs from `postBindWechat` only in the platform: the outside account is resolved from its
  // id and token, then linked to the caller's own.
  postBindQQ: (world, { open_id, access_token }, caller) =>
    linkOwn(outsideAccount(world, 'qq', open_id, access_token), signedIn(caller)),
  postBindWechat: (world, { open_id, access_token }, caller) =>
    linkOwn(outsideAccount(world, 'wechat', open_id, access_token), signedIn(caller)),
  postUnBind: (world, { platform }, caller) => unlinkOutside(world, platform, signedIn(caller)),
  postPhoneBind: (world, { phone, vcode }, caller) => {
    // Comes before `spendCode`, so that a number rejected here doesn't use up the code. The
    // account gets the number only after both calls have passed.
    checkFree(world, phone);
    spendCode(world, phone, vcode);
    signedIn(caller).tel = phone;
  },
  deregister,
};
