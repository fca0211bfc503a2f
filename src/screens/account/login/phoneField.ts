import type { TextInputProps } from 'react-native';

/** How every field for a phone number behaves. What is typed or pasted goes through `phoneDigits`. */
export const phoneField: TextInputProps = {
  placeholder: '请输入手机号',
  keyboardType: 'number-pad',
  autoComplete: 'tel',
  textContentType: 'telephoneNumber',
};
