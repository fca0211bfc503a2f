import { sendCode, spendCode } from '../world/codes';
import { refuse } from '../world/refuse';
import { signedIn, type Answers } from './answer';

const checkPassword = (password: string): void => {
  if (!/^\d{6}$/.test(password)) refuse('支付密码须为6位数字');
};

/** The six digits that payments and withdrawals ask for. */
export const payPassword: Answers<'pay'> = {
  sendResetVerifyCode: (world, _params, caller) => {
    const { tel } = signedIn(caller);
    if (!tel) refuse('账号未绑定手机号码');
    sendCode(world, tel);
  },
  resetPaymentPassword: (world, { verifyCode, pswd }, caller) => {
    const user = signedIn(caller);
    checkPassword(pswd);
    spendCode(world, user.tel, verifyCode);
    user.payPassword = pswd;
  },
  changePaymentPassword: (_world, { oldPswd, pswd }, caller) => {
    const user = signedIn(caller);
    checkPassword(pswd);
    if (user.payPassword !== oldPswd) refuse('当前支付密码错误');
    user.payPassword = pswd;
  },
};
