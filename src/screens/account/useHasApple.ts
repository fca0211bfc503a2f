import { useEffect, useState } from 'react';
import { appleSignIn } from '../../utils/share/outsideFirms';

/** Whether people can sign in with Apple on this phone. */
export const useHasApple = (): boolean => {
  const [hasApple, setHasApple] = useState(false);
  useEffect(() => {
    appleSignIn.isSupported().then(setHasApple, () => undefined);
  }, []);
  return hasApple;
};
