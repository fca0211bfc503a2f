import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';

interface Wish {
  /** Names what is followed, such as "goods 12". */
  name: string;
  isFollowed: boolean;
  /** As the button was before the press. */
  wasFollowed: boolean;
  show: (isFollowed: boolean) => void;
  send: (isFollowed: boolean) => Promise<unknown>;
}

interface Work {
  wanted: boolean;
  done: Promise<boolean>;
}

const running = new Map<string, Work>();

/** The server's answers about this thing may be old already. */
export const isWishing = (name: string): boolean => running.has(name);

const userId = (): number | undefined => Store.get(STATEKEYS.USER_INFO)?.id;

const settle = async (work: Work, { name, wasFollowed, show, send }: Wish): Promise<boolean> => {
  const user = userId();
  const showThisUser = (isFollowed: boolean): void => {
    if (userId() === user) show(isFollowed);
  };
  let held = wasFollowed;
  try {
    while (work.wanted !== held) {
      const next = work.wanted;
      try {
        await send(next);
        held = next;
      } catch (error) {
        // Whoever has taken the press back meanwhile has what they want.
        if (work.wanted !== held) throw error;
      }
    }
    return held;
  } finally {
    running.delete(name);
    // Lists of follows that were read meanwhile may have brought the old state back.
    showThisUser(held);
  }
};

/**
 * Follows or unfollows: shown at once, and put back when the server refuses. Requests for one thing go one after the
 * other, so that the last press counts however quickly they came. Answers what the server holds in the end.
 */
export const wishFollow = (wish: Wish): Promise<boolean> => {
  wish.show(wish.isFollowed);
  const known = running.get(wish.name);
  if (known) {
    known.wanted = wish.isFollowed;
    return known.done;
  }
  const work: Work = { wanted: wish.isFollowed, done: Promise.resolve(wish.wasFollowed) };
  running.set(wish.name, work);
  work.done = settle(work, wish);
  return work.done;
};
