import type { EditConfigs } from '@/components/edit/CommonEditScreen';
import { phoneField } from '@/screens/account/login/phoneField';

/** The field and the button of every step that asks for a phone number. */
export const phoneStep: EditConfigs = {
  inputType: 'text',
  textInputProps: { ...phoneField, autoFocus: true },
  buttonText: '获取验证码',
};
