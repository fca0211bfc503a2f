import type { EditConfigs } from '@/components/edit/CommonEditScreen';

/** The field and the button of every step that asks for an e-mail. */
export const emailField: EditConfigs = {
  inputType: 'text',
  textInputProps: {
    placeholder: '请输入邮箱',
    keyboardType: 'email-address',
    autoFocus: true,
    autoCapitalize: 'none',
    autoComplete: 'email',
    autoCorrect: false,
  },
  buttonText: '获取验证码',
};
