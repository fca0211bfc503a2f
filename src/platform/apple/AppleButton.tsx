import {
  AppleAuthenticationButton,
  AppleAuthenticationButtonStyle,
  AppleAuthenticationButtonType,
} from 'expo-apple-authentication';
import type { AppleButtonView } from './types';

// It has no size of its own.
const style = { width: 220, height: 44 };

export const AppleButton = (({ onPress }) => (
  <AppleAuthenticationButton
    buttonType={AppleAuthenticationButtonType.SIGN_IN}
    buttonStyle={AppleAuthenticationButtonStyle.BLACK}
    cornerRadius={style.height / 2}
    onPress={onPress}
    style={style}
  />
)) satisfies AppleButtonView;
