import { STATEKEYS } from '../../framework/store/stateKeys';
import { eventSubject } from './followEvents';

/** Tells of one goods' follows, wherever in the app they are made. The result ends that. */
export const subscribeToGoodsFollow = (gid: number, onChange: (isFollowed: boolean) => void): (() => void) =>
  eventSubject.subscribe(({ type, data: { followState, goodsIDs = [] } }) => {
    const isMeant = type === STATEKEYS.USER_COLLECTS_GOODS && [goodsIDs].flat().map(String).includes(String(gid));
    if (isMeant) onChange(followState);
  }).unsubscribe;
