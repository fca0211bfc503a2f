let isGivenBack = false;
const views = new Set<() => void>();

const set = (value: boolean): void => {
  isGivenBack = value;
  for (const tell of views) tell();
};

/** Whether all videos have to do without their players for a moment. */
export const givenBack = {
  subscribe: (tell: () => void): (() => void) => {
    views.add(tell);
    return () => void views.delete(tell);
  },
  get: (): boolean => isGivenBack,
};

/** Takes all videos their players, also those of paused ones that nobody sees. Afterwards they go on where they were. */
export const withoutPlayers = async (work: () => Promise<void>): Promise<void> => {
  set(true);
  try {
    await work();
  } finally {
    set(false);
  }
};
