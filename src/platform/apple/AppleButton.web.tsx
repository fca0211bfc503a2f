import type { AppleButtonView } from './types';

const style = { width: 220, height: 44, border: 0, borderRadius: 22, background: '#000', color: '#fff', fontSize: 17 };

/** As large as the phone's own, which has Apple's logo, too. */
export const AppleButton = (({ onPress }) => (
  <button type="button" onClick={onPress} style={style}>
    通过 Apple 登录
  </button>
)) satisfies AppleButtonView;
