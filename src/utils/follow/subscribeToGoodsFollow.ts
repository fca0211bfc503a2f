import { STATEKEYS } from '../../framework/store/stateKeys';
import { eventSubject } from './followEvents';

/** Calls back when one goods is followed or unfollowed anywhere in the app. Returns the function that unsubscribes. */
export const subscribeToGoodsFollow = (gid: number, onChange: (isFollowed: boolean) => void): (() => void) =>
  eventSubject.subscribe(({ type, data: { followState, goodsIDs = [] } }) => {
    const isMeant = type === STATEKEYS.USER_COLLECTS_GOODS && [goodsIDs].flat().map(String).includes(String(gid));
    if (isMeant) onChange(followState);
  }).unsubscribe;
