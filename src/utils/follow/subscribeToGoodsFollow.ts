import { STATEKEYS } from '@/framework/store/stateKeys';
import { eventSubject } from './followEvents';

/**
 * Calls back when one goods is followed or unfollowed anywhere in the app. `gidOf`: it may be known only later. Returns
 * the function that unsubscribes.
 */
export const subscribeToGoodsFollow = (
  gidOf: () => number | undefined,
  onChange: (isFollowed: boolean) => void,
): (() => void) =>
  eventSubject.subscribe(({ type, data: { followState, goodsIDs = [] } }) => {
    const isMeant = type === STATEKEYS.USER_COLLECTS_GOODS && [goodsIDs].flat().map(String).includes(String(gidOf()));
    if (isMeant) onChange(followState);
  }).unsubscribe;
