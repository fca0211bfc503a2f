import { addAccount, findAccount, type Account } from '../world/accounts';
import { isCodeRight, issuePassKey, takePassKey } from '../world/codes';
import {
  findOutsideAccount,
  linkOutside,
  unlinkOutside,
  type Firm,
  type OutsideAccount,
} from '../world/outsideAccounts';
import { renewSession } from '../world/sessions';
import type { World } from '../world/World';
import { Refusal, signedIn, type Answers } from './answer';
import { oauthUser, signIn } from './userRecord';

/** What the user did wrong, in words for them. */
const refuse = (message: string): never => {
  throw new Refusal(90000, message);
};

export const checkCode = (code: string | undefined): void => {
  if (!isCodeRight(code)) refuse('验证码错误');
};

/** An unknown phone is registered by its first login. */
const accountOfPhone = (world: World, tel: string): Account =>
  findAccount(world, tel) ?? addAccount(world, { tel, password: '', payPassword: '' });

export const outsideAccount = (world: World, firm: Firm, id: string, token = `token-${id}`): OutsideAccount => {
  const outside = token === `token-${id}` ? findOutsideAccount(world, firm, id) : undefined;
  return outside ?? refuse('第三方授权已失效，请重新授权');
};

/** Whoever comes from outside gets the phone's account. */
const bindByPhone = (world: World, outside: OutsideAccount, phone: string) => {
  const user = accountOfPhone(world, phone);
  linkOutside(outside, user);
  return signIn(world, user);
};

const changePassword = (user: Account | undefined, password: string): void => {
  if (!user) return refuse('账号不存在');
  user.password = password;
};

export const account: Answers<'account'> = {
  sendLoginSms: () => undefined,
  getSecureCode: () => undefined,
  getRegisterVerifyCode: () => undefined,
  getVerifyCode: (world, { login_id = '' }) => (findAccount(world, login_id) ? undefined : refuse('账号不存在')),

  loginBySms: (world, { phoneNumber, code }) => {
    checkCode(code);
    return signIn(world, accountOfPhone(world, phoneNumber));
  },

  login: (world, { account: name, password }) => {
    const user = findAccount(world, name);
    if (!user || user.password === '' || user.password !== password) return refuse('账号或密码错误');
    return signIn(world, user);
  },

  renewToken: (world, { token = '' }) => ({ token: renewSession(world, token) }),
  refreshToken: () => undefined,

  postWechatOauth: (world, { openId, accessToken }) =>
    oauthUser(world, outsideAccount(world, 'wechat', openId, accessToken)),
  postQQOauth: (world, { openId, accessToken }) => oauthUser(world, outsideAccount(world, 'qq', openId, accessToken)),
  postAppleOauth: (world, { openID, openToken }) => oauthUser(world, outsideAccount(world, 'apple', openID, openToken)),

  postVcodeCheck: (world, { phone, login_id, vcode }) => {
    checkCode(vcode);
    return { pass_key: issuePassKey(world, phone ?? login_id ?? '') };
  },
  postVcodeLogin: (world, { platform, phone, pass_key, openId }) => {
    if (!takePassKey(world, pass_key, phone)) return refuse('验证已失效，请重新获取验证码');
    return bindByPhone(world, outsideAccount(world, platform, openId), phone);
  },
  postAppleOauthBindByPhone: (world, { openID, openToken, phoneNumber, verificationCode }) => {
    checkCode(verificationCode);
    return bindByPhone(world, outsideAccount(world, 'apple', openID, openToken), phoneNumber);
  },
  postAppleOauthBind: (world, { openID, openToken }, caller) =>
    linkOutside(outsideAccount(world, 'apple', openID, openToken), signedIn(caller)),
  postAppleOauthUnbind: (world, _params, caller) => unlinkOutside(world, 'apple', signedIn(caller)),

  postPasswordCheck: (_world, { password }, caller) =>
    signedIn(caller).password === password ? undefined : refuse('密码错误'),
  postPasswordChange: (_world, { old_password, password }, caller) => {
    const user = signedIn(caller);
    if (user.password !== old_password) return refuse('原密码错误');
    return changePassword(user, password);
  },
  postPasswordReset: (world, { login_id, pass_key, password }) => {
    if (!takePassKey(world, pass_key, login_id)) return refuse('验证已失效，请重新获取验证码');
    return changePassword(findAccount(world, login_id), password);
  },
  postPasswordUpdateOnVerify: (world, { phone, pass_key, password }) => {
    if (!takePassKey(world, pass_key, phone)) return refuse('验证已失效，请重新获取验证码');
    return changePassword(findAccount(world, phone), password);
  },

  postEmailCodeSend: () => undefined,
  postEmailChange: (_world, { email, vcode }, caller) => {
    checkCode(vcode);
    signedIn(caller).email = email;
  },
  postPhoneChange: (world, { phone, vcode }, caller) => {
    checkCode(vcode);
    if (findAccount(world, phone)) return refuse('该手机号已被其他账号使用');
    signedIn(caller).tel = phone;
    return undefined;
  },
};
