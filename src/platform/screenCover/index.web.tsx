import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenCover as Cover } from './types';

/** Milliseconds. */
const COVERED_AFTER = 100;

/** Whoever comes back finds the focus where it was. */
export const ScreenCover = (({ isCovered, children }) => {
  const screen = useRef<View>(null);
  const focused = useRef<HTMLElement>(undefined);
  useLayoutEffect(() => {
    const element = screen.current as unknown as HTMLElement | null;
    if (!element) return undefined;
    const active = document.activeElement;
    if (isCovered && active instanceof HTMLElement && element.contains(active)) focused.current = active;
    if (isCovered) {
      // It changes the style of all that is covered: the new screen is painted first.
      const timer = setTimeout(() => (element.inert = true), COVERED_AFTER);
      return () => clearTimeout(timer);
    }
    element.inert = false;
    if (!focused.current) return undefined;
    // A field would open the keyboard again.
    if (!focused.current.matches('input, textarea')) focused.current.focus({ preventScroll: true });
    focused.current = undefined;
    return undefined;
  }, [isCovered]);
  return (
    <View ref={screen} style={styles.screen}>
      {children}
    </View>
  );
}) satisfies Cover;

const styles = StyleSheet.create({ screen: { flex: 1 } });
