import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { Navigator } from '../../../framework/navigation/Navigator';

/**
 * While mounted, the back key calls `onBack`, and iPhones can't be swiped back. What opens above the page, such as the login
 * with its forms, is left as usual.
 */
export const BackGuard = ({ onBack }: { onBack: () => void }) => {
  const navigation = useContext(NavigationContext);
  const back = useEffectEvent(() => (navigation?.isFocused() === false ? Navigator.back() : onBack()));
  useEffect(() => Navigator.addBackHandler('skuEditor', () => back()), []);
  return null;
};
