import { createContext, useContext, useEffect, useMemo, useRef, useState, type ReactNode } from 'react';
import { Animated } from 'react-native';
import type { ScrollTabItem } from './ScrollTabsNavItem';

interface Tabs {
  tabs: readonly ScrollTabItem[];
  /** The index of the visible tab. */
  index: number;
  /** The animated position of the pages, which the underline follows. */
  position: Animated.Value;
  /** Binds the position to the pages while they are swiped. */
  trackPage: (page: Animated.Value) => void;
  show: (index: number) => unknown;
}

const TabsContext = createContext<Tabs | undefined>(undefined);

export const useTabs = (): Tabs => {
  const tabs = useContext(TabsContext);
  if (!tabs) throw new Error('Tabs stand in a TabSet.');
  return tabs;
};

interface Props {
  tabs: readonly ScrollTabItem[];
  /** The initially selected tab. */
  first?: number;
  /** For a screen that controls the selected tab itself. */
  index?: number;
  /** If it returns a promise, the pages wait for it. */
  onChange?: (index: number) => unknown;
  children: ReactNode;
}

/** Tabs and their pages: a `TabRow` and `TabPages` anywhere below share the selected tab. The pages are optional. */
export const TabSet = ({ tabs, first = 0, index, onChange, children }: Props) => {
  const [own, setOwn] = useState(first);
  const requested = index ?? own;
  const current = requested < tabs.length ? requested : 0;
  const [position] = useState(() => new Animated.Value(current));
  const hasPages = useRef(false);
  useEffect(() => {
    if (!hasPages.current) position.setValue(current);
  }, [position, current]);
  const value = useMemo(() => {
    const show = (next: number): unknown => {
      setOwn(next);
      return next === current ? undefined : onChange?.(next);
    };
    const trackPage = (page: Animated.Value): void => {
      hasPages.current = true;
      position.setValue(current);
      page.addListener((state) => position.setValue(state.value));
    };
    return { tabs, index: current, position, trackPage, show };
  }, [tabs, current, position, onChange]);
  return <TabsContext value={value}>{children}</TabsContext>;
};
