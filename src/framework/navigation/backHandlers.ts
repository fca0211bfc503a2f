export interface BackHandler {
  key: string;
  handler?: () => void;
  /** The name of what it closes, if that lies over all screens. */
  overlay?: string;
}

/** The names of the overlays that wait out of sight while the login is open. */
export const overlaysAside = new Set<string>();

/** What the phone's back key does; only the last one in sight is called. */
export const customBackHandler: BackHandler[] = [];

/** What lies over all screens comes last, also if people return to a screen below it. */
export const addBackHandler = (key: string, handler?: () => void, overlay?: string): void => {
  if (!key) return;
  const place = overlay ? customBackHandler.length : customBackHandler.findLastIndex((entry) => !entry.overlay) + 1;
  customBackHandler.splice(place, 0, { key, handler, overlay });
};

export const backKeyOwner = (): BackHandler | undefined =>
  customBackHandler.findLast(({ overlay }) => !overlay || !overlaysAside.has(overlay));

export const deleteBackHandler = (key: string): void => {
  const index = customBackHandler.findLastIndex((entry) => (entry.key || '') === key);
  if (key && index >= 0) customBackHandler.splice(index, 1);
};
