import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenCover as Cover } from './types';

/** Whoever comes back finds the focus where it was. */
export const ScreenCover = (({ isCovered, children }) => {
  const screen = useRef<View>(null);
  const focused = useRef<HTMLElement>(undefined);
  useLayoutEffect(() => {
    const element = screen.current as unknown as HTMLElement | null;
    if (!element) return;
    const active = document.activeElement;
    if (isCovered && active instanceof HTMLElement && element.contains(active)) focused.current = active;
    element.inert = isCovered;
    if (isCovered || !focused.current) return;
    // A field would open the keyboard again.
    if (!focused.current.matches('input, textarea')) focused.current.focus({ preventScroll: true });
    focused.current = undefined;
  }, [isCovered]);
  return (
    <View ref={screen} style={styles.screen}>
      {children}
    </View>
  );
}) satisfies Cover;

const styles = StyleSheet.create({ screen: { flex: 1 } });
