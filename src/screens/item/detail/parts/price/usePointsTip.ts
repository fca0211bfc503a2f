import { useCallback, useEffect, useState } from 'react';
import { Store } from '@/framework/store/Store';
import { useStored } from '@/framework/store/useStored';
import { STATEKEYS } from '@/framework/store/stateKeys';

const VISIBLE_TIME = 3000;

const isOwnStall = (sid?: number): boolean =>
  Boolean(sid && Store.get(STATEKEYS.USER_SHOP_LIST)?.some((stall) => stall.sid === sid));

/** Briefly shows the owner of the goods' stall, once, that sharing earns points. */
export const usePointsTip = (sid?: number): [isShown: boolean, hide: () => void] => {
  const [isOver, setIsOver] = useState(false);
  const isOwn = useStored(() => isOwnStall(sid));
  const hide = useCallback(() => setIsOver(true), []);
  useEffect(() => {
    if (!isOwn) return undefined;
    const timer = setTimeout(hide, VISIBLE_TIME);
    return () => clearTimeout(timer);
  }, [isOwn, hide]);
  return [isOwn && !isOver, hide];
};
