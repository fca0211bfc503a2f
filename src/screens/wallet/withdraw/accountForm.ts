import { isAlipayWithdrawName, isEmailValid, isPhoneNumber, isVerifyCodeValid } from '@/utils/validators/Validators';

export interface AccountForm {
  name: string;
  account: string;
  smsCode: string;
}

export const CODE_REFUSED = '请输入正确的6位验证码';

/** What is wrong with a new account; an empty text if it is valid. */
export const validateAccount = ({ name, account, smsCode }: AccountForm): string => {
  if (name.length > 100) return '姓名最多为100个字符';
  if (!isAlipayWithdrawName(name)) return '请输入正确的姓名';
  if (!isPhoneNumber(account) && !isEmailValid(account)) return '请输入正确的支付宝账号';
  return isVerifyCodeValid(smsCode) ? '' : CODE_REFUSED;
};
