import { useEffect, useState } from 'react';
import { appleSignIn } from '@/utils/outsideFirms';

/** Whether people can sign in with Apple on this phone; undefined for the moment until the phone has said so. */
export const useHasApple = (): boolean | undefined => {
  const [hasApple, setHasApple] = useState<boolean>();
  useEffect(() => {
    appleSignIn.isSupported().then(setHasApple, () => setHasApple(false));
  }, []);
  return hasApple;
};
