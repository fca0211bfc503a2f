import { userId } from '@/framework/session/userId';

interface FollowRequest {
  /** Identifies what is followed, such as "factory 12". */
  name: string;
  isFollowed: boolean;
  /** The button's state before the press. */
  wasFollowed: boolean;
  show: (isFollowed: boolean) => void;
  send: (isFollowed: boolean) => Promise<unknown>;
}

interface PendingFollow {
  wanted: boolean;
  done: Promise<boolean>;
}

const pendingFollows = new Map<string, PendingFollow>();

/** While a request is pending, answers about this item may be out of date. */
export const isFollowPending = (name: string): boolean => pendingFollows.has(name);

const sendLatest = async (work: PendingFollow, { name, wasFollowed, show, send }: FollowRequest): Promise<boolean> => {
  const user = userId();
  const showThisUser = (isFollowed: boolean): void => {
    if (userId() === user) show(isFollowed);
  };
  let serverState = wasFollowed;
  try {
    while (work.wanted !== serverState) {
      const next = work.wanted;
      try {
        await send(next);
        serverState = next;
      } catch (error) {
        // If the user has pressed again meanwhile, the failed change is no longer wanted.
        if (work.wanted !== serverState) throw error;
      }
    }
    return serverState;
  } finally {
    pendingFollows.delete(name);
    // A list of follows that was loaded meanwhile may have restored the old state.
    showThisUser(serverState);
  }
};

/**
 * Follows or unfollows: shown at once, and reverted when the server refuses. Requests for the same item are sent one
 * after the other, so that the last press wins. Returns the server's final state.
 */
export const requestFollow = (request: FollowRequest): Promise<boolean> => {
  request.show(request.isFollowed);
  const pending = pendingFollows.get(request.name);
  if (pending) {
    pending.wanted = request.isFollowed;
    return pending.done;
  }
  const work: PendingFollow = { wanted: request.isFollowed, done: Promise.resolve(request.wasFollowed) };
  pendingFollows.set(request.name, work);
  work.done = sendLatest(work, request);
  return work.done;
};
