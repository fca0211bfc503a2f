export interface PaymentForm {
  imageCode: string;
  smsCode: string;
  password: string;
  confirmPassword: string;
}

/** What is wrong with each field, in words for the user. */
export type FormErrors = Partial<Record<keyof PaymentForm, string>>;

/** Checks the form before it is sent. */
export const checkPaymentForm = (form: PaymentForm, displayImageCode: readonly string[]): FormErrors => {
  const { imageCode, password, confirmPassword } = form;
  return {
    ...(imageCode !== displayImageCode.join('') && { imageCode: '请填写正确的图形验证码' }),
    ...(!/^\d{6}$/.test(password) && { password: '请填写正确的支付密码' }),
    ...(confirmPassword !== password && { confirmPassword: '密码不一致，请重新输入' }),
  };
};

/** "138****5672" */
export const getMaskPhone = (phone: string): string => `${phone.slice(0, 3)}****${phone.slice(7)}`;
