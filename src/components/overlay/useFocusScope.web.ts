import { useEffect, useInsertionEffect, useLayoutEffect, useRef, type RefObject } from 'react';
import type { View, ViewProps } from 'react-native';
import { isSecondTap } from './secondTap';
import type { Dialog, useFocusScope as usePhoneFocusScope, useIsCovered as usePhoneIsCovered } from './useFocusScope';

const FOCUSABLE = 'a[href], button, input, textarea, select, [tabindex]';

/** The open overlays, the topmost last. Only that one keeps the focus inside. */
const scopes: HTMLElement[] = [];

const focusableIn = (scope: HTMLElement): HTMLElement[] =>
  [...scope.querySelectorAll<HTMLElement>(FOCUSABLE)].filter(
    (element) => element.tabIndex >= 0 && !element.hasAttribute('disabled') && element.getClientRects().length > 0,
  );

/** The Tab key goes from the last element to the first one, and vice versa. */
const onKeyDown = (event: KeyboardEvent): void => {
  const scope = scopes.at(-1);
  if (event.key !== 'Tab' || !scope) return;
  const stops = focusableIn(scope);
  const [from, to] = event.shiftKey ? [stops.at(0), stops.at(-1)] : [stops.at(-1), stops.at(0)];
  const isAtEnd = document.activeElement === from || document.activeElement === scope;
  if (to && !isAtEnd) return;
  event.preventDefault();
  (to ?? scope).focus();
};

const onFocusIn = ({ target }: FocusEvent): void => {
  const scope = scopes.at(-1);
  if (scope && !scope.contains(target as Node)) scope.focus({ preventScroll: true });
};

/** An ignored press must not move the focus either: people may be typing a password. */
const onMouseDown = (event: MouseEvent): void => {
  if (isSecondTap({ nativeEvent: event as never })) event.preventDefault();
};

const activate = (scope: HTMLElement): void => {
  if (scopes.push(scope) > 1) return;
  document.addEventListener('keydown', onKeyDown);
  document.addEventListener('focusin', onFocusIn);
  document.addEventListener('mousedown', onMouseDown);
};

const deactivate = (scope: HTMLElement): void => {
  scopes.splice(scopes.indexOf(scope), 1);
  if (scopes.length > 0) return;
  document.removeEventListener('keydown', onKeyDown);
  document.removeEventListener('focusin', onFocusIn);
  document.removeEventListener('mousedown', onMouseDown);
};

/** Keeps the focus inside an overlay while it is open, and restores it afterwards. */
export const useFocusScope = ((ref: RefObject<View | null>, { isOpen, role, label }: Dialog): ViewProps => {
  const previousFocus = useRef<Element | null>(null);
  // Read before a field of the overlay focuses itself.
  useInsertionEffect(() => {
    if (isOpen) previousFocus.current = document.activeElement;
  }, [isOpen]);

  useLayoutEffect(() => {
    const scope = ref.current as unknown as HTMLElement | null;
    if (!isOpen || !scope) return undefined;
    scope.tabIndex = -1;
    scope.style.outline = 'none';
    // Dragging the overlay with a mouse must not select its text.
    scope.style.userSelect = 'none';
    activate(scope);
    if (!scope.contains(document.activeElement)) scope.focus({ preventScroll: true });
    return () => deactivate(scope);
  }, [ref, isOpen]);

  // In an effect, because React restores the previous focus before that.
  useEffect(() => {
    const scope = ref.current as unknown as HTMLElement | null;
    if (!isOpen || !scope) return undefined;
    return () => {
      const { activeElement, body } = document;
      const isFocusFree = activeElement === body || scope.contains(activeElement);
      if (isFocusFree && previousFocus.current instanceof HTMLElement)
        previousFocus.current.focus({ preventScroll: true });
    };
  }, [ref, isOpen]);
  return { role, 'aria-modal': isOpen, 'aria-label': label } as ViewProps;
}) satisfies typeof usePhoneFocusScope;

/** In the browser `aria-modal` has this effect. */
export const useIsCovered = (() => false) satisfies typeof usePhoneIsCovered;
