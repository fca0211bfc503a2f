import { accountHelp } from '../world/accountHelp';
import { addAccount, findAccount, type Account } from '../world/accounts';
import { dropPassKeys, hasPassKey, issuePassKey, sendCode, consumePassKey, spendCode } from '../world/codes';
import {
  findOutsideAccount,
  isFreeFor,
  linkOutside,
  unlinkOutside,
  type Firm,
  type OutsideAccount,
} from '../world/outsideAccounts';
import { renewSession } from '../world/sessions';
import type { World } from '../world/World';
import { refuse } from '../world/refuse';
import { signedIn, type Answers } from './answer';
import { oauthUser, signIn } from './userRecord';

/** A phone or an e-mail belongs to one account only. */
export const checkFree = (world: World, receiver: string): void => {
  if (!findAccount(world, receiver)) return;
  refuse(receiver.includes('@') ? '该邮箱已被其他账号使用' : '该手机号已被其他账号使用');
};

/** With `lc_rules` 1 the code goes to a phone or e-mail that the user has bound, otherwise to a new one. */
const checkReceiver = (world: World, receiver: string, own: string | undefined, lc_rules?: 1): void => {
  if (!lc_rules) checkFree(world, receiver);
  else if (receiver !== own) refuse(receiver.includes('@') ? '与当前绑定的邮箱不一致' : '与当前绑定的手机号不一致');
};

/** A bound phone or e-mail can only be replaced after a code sent to it was verified. */
const checkOwner = (world: World, bound: string): void => {
  if (bound && !hasPassKey(world, bound)) refuse('请先完成原账号验证');
};

/** An unknown phone is registered by its first login. */
const accountOfPhone = (world: World, tel: string): Account =>
  findAccount(world, tel) ?? addAccount(world, { tel, password: '', payPassword: '' });

export const outsideAccount = (world: World, firm: Firm, id: string, token = `token-${id}`): OutsideAccount => {
  const outside = token === `token-${id}` ? findOutsideAccount(world, firm, id) : undefined;
  return outside ?? refuse('第三方授权已失效，请重新授权');
};

/** For somebody who is signed in already. */
export const linkOwn = (outside: OutsideAccount, user: Account): void => {
  if (!isFreeFor(outside, user)) refuse('该账号已绑定其他用户');
  linkOutside(outside, user);
};

/** Links an outside login to the account with this phone number. */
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
  sendLoginSms: (world, { phoneNumber = '' }) => sendCode(world, phoneNumber),
  getSecureCode: (world, { phone, template, lc_rules }, caller) => {
    if (caller.user && template !== 'default') checkReceiver(world, phone, caller.user.tel, lc_rules);
    sendCode(world, phone);
  },
  getRegisterVerifyCode: (world, { phoneNumber = '' }) => sendCode(world, phoneNumber),
  getVerifyCode: (world, { login_id = '' }) =>
    findAccount(world, login_id) ? sendCode(world, login_id) : refuse('账号不存在'),

  loginBySms: (world, { phoneNumber, code }) => {
    spendCode(world, phoneNumber, code);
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
    const receiver = phone ?? login_id ?? '';
    spendCode(world, receiver, vcode);
    return { pass_key: issuePassKey(world, receiver) };
  },
  postVcodeLogin: (world, { platform, phone, pass_key, openId }) => {
    if (!consumePassKey(world, pass_key, phone)) return refuse('验证已失效，请重新获取验证码');
    return bindByPhone(world, outsideAccount(world, platform, openId), phone);
  },
  postAppleOauthBindByPhone: (world, { openID, openToken, phoneNumber, verificationCode }) => {
    spendCode(world, phoneNumber, verificationCode);
    return bindByPhone(world, outsideAccount(world, 'apple', openID, openToken), phoneNumber);
  },
  postAppleOauthBind: (world, { openID, openToken }, caller) =>
    linkOwn(outsideAccount(world, 'apple', openID, openToken), signedIn(caller)),
  postAppleOauthUnbind: (world, _params, caller) => unlinkOutside(world, 'apple', signedIn(caller)),

  postPasswordCheck: (_world, { password }, caller) =>
    signedIn(caller).password === password ? undefined : refuse('密码错误'),
  postPasswordChange: (_world, { old_password, password }, caller) => {
    const user = signedIn(caller);
    if (user.password !== old_password) return refuse('原密码错误');
    return changePassword(user, password);
  },
  postPasswordReset: (world, { login_id, pass_key, password }) => {
    if (!consumePassKey(world, pass_key, login_id)) return refuse('验证已失效，请重新获取验证码');
    return changePassword(findAccount(world, login_id), password);
  },
  postPasswordUpdateOnVerify: (world, { phone, pass_key, password }) => {
    if (!consumePassKey(world, pass_key, phone)) return refuse('验证已失效，请重新获取验证码');
    return changePassword(findAccount(world, phone), password);
  },

  postEmailCodeSend: (world, { email, lc_rules }, caller) => {
    checkReceiver(world, email, signedIn(caller).email, lc_rules);
    sendCode(world, email);
  },
  postEmailChange: (world, { email, vcode }, caller) => {
    const user = signedIn(caller);
    checkFree(world, email);
    checkOwner(world, user.email);
    spendCode(world, email, vcode);
    dropPassKeys(world, user.email);
    user.email = email;
  },
  postPhoneChange: (world, { phone, vcode }, caller) => {
    const user = signedIn(caller);
    checkFree(world, phone);
    checkOwner(world, user.tel);
    spendCode(world, phone, vcode);
    dropPassKeys(world, user.tel);
    user.tel = phone;
  },

  getHelpInfoList: () => ({
    items: accountHelp.map(({ id, title, content, isShort }) => (isShort ? { id, title, content } : { id, title })),
  }),
  getHelpInfoDetail: (_world, { id }) => {
    const found = accountHelp.find((item) => item.id === Number(id));
    return found ? { id: found.id, title: found.title, content: found.content } : refuse('该问题已下线');
  },
};
