export interface BackHandler {
  key: string;
  handler?: () => void;
  /** It closes something that lies over all screens. */
  isOverlay?: boolean;
  /** The login is open, and what it closes is out of sight. */
  isAside?: boolean;
}

/** What the phone's back key does; only the last one in sight is called. */
export const customBackHandler: BackHandler[] = [];

/** What lies over all screens comes last, also if people return to a screen below it. */
export const addBackHandler = (key: string, handler?: () => void, isOverlay = false): void => {
  if (!key) return;
  const place = isOverlay ? customBackHandler.length : customBackHandler.findLastIndex((entry) => !entry.isOverlay) + 1;
  customBackHandler.splice(place, 0, { key, handler, isOverlay });
};

export const backKeyOwner = (): BackHandler | undefined => customBackHandler.findLast(({ isAside }) => !isAside);

export const setOverlaysAside = (isAside: boolean): void =>
  customBackHandler.filter(({ isOverlay }) => isOverlay).forEach((entry) => Object.assign(entry, { isAside }));

export const deleteBackHandler = (key: string): void => {
  const index = customBackHandler.findLastIndex((entry) => (entry.key || '') === key);
  if (key && index >= 0) customBackHandler.splice(index, 1);
};
