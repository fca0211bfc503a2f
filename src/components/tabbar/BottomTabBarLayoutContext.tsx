import { createContext, useCallback, useMemo, useState, type ReactNode } from 'react';

/** In window coordinates; `y` is the bar's upper edge. */
export interface TabBarLayout {
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface TabBarLayoutContext {
  /** Undefined until the bar has been measured. */
  layout?: TabBarLayout;
  updateLayout?: (layout: TabBarLayout) => void;
}

export const defaultLayoutContextData: TabBarLayoutContext = {};

/** The position of the bottom tab bar, for views that must stay above it. */
export const BottomTabBarLayoutContext = createContext(defaultLayoutContextData);

const isSame = (one: TabBarLayout | undefined, other: TabBarLayout): boolean =>
  one?.x === other.x && one.y === other.y && one.width === other.width && one.height === other.height;

export const BottomTabBarLayoutProvider = ({ children }: { children?: ReactNode }) => {
  const [layout, setLayout] = useState<TabBarLayout>();
  const updateLayout = useCallback(
    (next: TabBarLayout): void => setLayout((current) => (isSame(current, next) ? current : next)),
    [],
  );
  const context = useMemo(() => ({ layout, updateLayout }), [layout, updateLayout]);
  return <BottomTabBarLayoutContext value={context}>{children}</BottomTabBarLayoutContext>;
};
