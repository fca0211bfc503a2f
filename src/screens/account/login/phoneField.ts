import type { TextInputProps } from 'react-native';

/** How every field for a phone number behaves. */
export const phoneField: TextInputProps = {
  placeholder: '请输入手机号',
  keyboardType: 'number-pad',
  maxLength: 11,
  autoComplete: 'tel',
  textContentType: 'telephoneNumber',
};
