import { useEffect, useEffectEvent } from 'react';
import { Navigator } from '../../../framework/navigation/Navigator';

/** While mounted, the back key calls `onBack`, and iPhones can't be swiped back. */
export const BackGuard = ({ onBack }: { onBack: () => void }) => {
  const back = useEffectEvent(onBack);
  useEffect(() => Navigator.addBackHandler('skuEditor', () => back()), []);
  return null;
};
