let tell: () => void;

/** Fulfils when the tabs have been drawn. What nobody sees waits for that. */
export const tabsStand = new Promise<void>((resolve) => {
  tell = resolve;
});

export const tellTabsStand = (): void => tell();
