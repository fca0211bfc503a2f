export interface BackHandler {
  key: string;
  handler?: () => void;
}

/** What takes the back key before the screens do; the last entry is asked. */
export const customBackHandler: BackHandler[] = [];

export const addBackHandler = (key: string, handler?: () => void): void => {
  if (key) customBackHandler.push({ key, handler });
};

export const deleteBackHandler = (key: string): void => {
  const index = customBackHandler.findLastIndex((entry) => (entry.key || '') === key);
  if (key && index >= 0) customBackHandler.splice(index, 1);
};
