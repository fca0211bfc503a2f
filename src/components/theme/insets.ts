export interface Device {
  os: string;
  statusBarHeight?: number;
  /** The areas that the system reserves at the window's edges; undefined where it doesn't report them. */
  safeArea?: { top: number; bottom: number };
}

interface Insets {
  top: number;
  bottom: number;
  hasNotch: boolean;
}

const HOME_INDICATOR = 34;
const PLAIN_IPHONE_STATUS_BAR = 20;

export const insetsOf = ({ os, safeArea, statusBarHeight = 0 }: Device): Insets => {
  if (os === 'ios') {
    const hasNotch = (safeArea?.bottom ?? 0) > 0;
    if (!safeArea || !hasNotch) return { top: PLAIN_IPHONE_STATUS_BAR, bottom: 0, hasNotch: false };
    return { top: safeArea.top, bottom: HOME_INDICATOR, hasNotch };
  }
  if (os === 'android')
    return { top: safeArea?.top ?? statusBarHeight, bottom: safeArea?.bottom ?? 0, hasNotch: false };
  return { top: 0, bottom: 0, hasNotch: false };
};
