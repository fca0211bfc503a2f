import { createContext, useContext, useMemo, useState, type ReactNode } from 'react';
import { Animated } from 'react-native';
import type { ScrollTabItem } from './ScrollTabsNavItem';

interface Tabs {
  tabs: readonly ScrollTabItem[];
  /** Of the tab in sight. */
  index: number;
  /** The page, as the underline follows it. */
  position: Animated.Value;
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
  /** The one to begin with. */
  first?: number;
  /** For a screen that keeps in mind itself which tab is in sight. */
  index?: number;
  /** The pages wait for it when it gives a promise. */
  onChange?: (index: number) => unknown;
  children: ReactNode;
}

/** Tabs and their pages: a `TabRow` and `TabPages` anywhere below show the same tab. */
export const TabSet = ({ tabs, first = 0, index, onChange, children }: Props) => {
  const [own, setOwn] = useState(first);
  const named = index ?? own;
  const current = named < tabs.length ? named : 0;
  const [position] = useState(() => new Animated.Value(current));
  const value = useMemo(() => {
    const show = (next: number): unknown => {
      setOwn(next);
      return next === current ? undefined : onChange?.(next);
    };
    return { tabs, index: current, position, show };
  }, [tabs, current, position, onChange]);
  return <TabsContext value={value}>{children}</TabsContext>;
};
