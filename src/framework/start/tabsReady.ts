let resolveTabsReady: () => void;

/** Resolves when the tabs are mounted. Background work waits for it. */
export const tabsReady = new Promise<void>((resolve) => {
  resolveTabsReady = resolve;
});

export const markTabsReady = (): void => resolveTabsReady();
