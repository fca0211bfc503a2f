import { useIsFocused } from '@react-navigation/native';
import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type * as types from './types';

/** Milliseconds. */
const COVERED_AFTER = 100;

export const ScreenCover: types.ScreenCover = ({ children }) => {
  const isFocused = useIsFocused();
  const screen = useRef<View>(null);
  const lastFocus = useRef<HTMLElement>(undefined);
  useLayoutEffect(() => {
    const element = screen.current as unknown as HTMLElement | null;
    if (!element) return undefined;
    if (!isFocused) {
      const active = document.activeElement;
      if (active instanceof HTMLElement && element.contains(active)) lastFocus.current = active;
      const timer = setTimeout(() => (element.inert = true), COVERED_AFTER);
      return () => clearTimeout(timer);
    }
    element.inert = false;
    // Focusing a field would open the keyboard again.
    if (!lastFocus.current?.matches('input, textarea')) lastFocus.current?.focus({ preventScroll: true });
    lastFocus.current = undefined;
    return undefined;
  }, [isFocused]);
  return (
    <View ref={screen} style={StyleSheet.absoluteFill}>
      {children}
    </View>
  );
};
