import { useEffect, useInsertionEffect, useSyncExternalStore, type RefObject } from 'react';
import { Keyboard, type Role, type View, type ViewProps } from 'react-native';
import { createEvents } from '@/framework/events/createEvents';
import { useAnnouncement } from '@/platform/announce';

type Scope = RefObject<View | null>;

const changes = createEvents<{ scopes: undefined }>();
/** The open overlays, the topmost last. */
let scopes: readonly Scope[] = [];

const setScopes = (next: readonly Scope[]): void => {
  scopes = next;
  changes.emit('scopes', undefined);
};

const subscribe = (listener: () => void): (() => void) => changes.on('scopes', listener);

/** Whether an overlay covers the given one, or without one the screens: these are then hidden from screen readers. */
export const useIsCovered = (scope?: Scope): boolean =>
  useSyncExternalStore(subscribe, () => scopes.length > 0 && scopes.at(-1) !== scope);

export interface Dialog {
  isOpen: boolean;
  role: Role;
  label?: string;
}

/**
 * Keeps screen readers inside an overlay while it is open, and announces its name: React Native has no dialog role, and
 * Android would read the name as another text. Closes the keyboard of the screen below, before a field of the overlay
 * opens it.
 */
export const useFocusScope = (scope: Scope, { isOpen, label }: Dialog): ViewProps => {
  useInsertionEffect(() => {
    if (isOpen) Keyboard.dismiss();
  }, [isOpen]);

  useEffect(() => {
    if (!isOpen) return undefined;
    setScopes([...scopes, scope]);
    return () => setScopes(scopes.filter((other) => other !== scope));
  }, [scope, isOpen]);

  useAnnouncement(isOpen ? label : undefined);
  return { 'aria-modal': isOpen, 'aria-hidden': useIsCovered(scope) || undefined };
};
