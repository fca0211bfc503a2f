let pendingCount = 0;
let idleListeners: (() => void)[] = [];

/** Counts a request as pending until it has ended. */
export const trackRequest = async <Answer>(request: Promise<Answer>): Promise<Answer> => {
  pendingCount += 1;
  try {
    return await request;
  } finally {
    pendingCount -= 1;
    if (pendingCount === 0) {
      for (const notify of idleListeners) notify();
      idleListeners = [];
    }
  }
};

export const hasPendingRequests = (): boolean => pendingCount > 0;

/** Resolves when no request is pending. */
export const waitForPendingRequests = (): Promise<void> =>
  pendingCount === 0 ? Promise.resolve() : new Promise((resolve) => void idleListeners.push(resolve));
