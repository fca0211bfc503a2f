import { useLayoutEffect, useRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Milliseconds. */
const COVERED_AFTER = 100;

/**
 * Contains a screen. While another one covers it, it takes no taps, focus or screen reader; when it is uncovered, the
 * focus returns to the element that had it. Replaces the navigation library's own in the browser (`metro.config.js`),
 * which lets the keyboard into covered screens.
 */
export const CardA11yWrapper = ({ focused, children }: { focused: boolean; children: ReactNode }) => {
  const card = useRef<View>(null);
  const lastFocus = useRef<HTMLElement>(undefined);
  useLayoutEffect(() => {
    const element = card.current as unknown as HTMLElement | null;
    if (!element) return undefined;
    const active = document.activeElement;
    if (!focused && active instanceof HTMLElement && element.contains(active)) lastFocus.current = active;
    if (!focused) {
      const timer = setTimeout(() => (element.inert = true), COVERED_AFTER);
      return () => clearTimeout(timer);
    }
    element.inert = false;
    if (!lastFocus.current) return undefined;
    // Focusing a field would open the keyboard again.
    if (!lastFocus.current.matches('input, textarea')) lastFocus.current.focus({ preventScroll: true });
    lastFocus.current = undefined;
    return undefined;
  }, [focused]);
  return (
    <View ref={card} aria-hidden={!focused} style={StyleSheet.absoluteFill}>
      {children}
    </View>
  );
};
