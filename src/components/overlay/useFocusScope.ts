import { useEffect, useInsertionEffect, useSyncExternalStore, type RefObject } from 'react';
import { Keyboard, type View } from 'react-native';
import { createEvents } from '../../framework/events/createEvents';

const changes = createEvents<{ count: undefined }>();
let openCount = 0;

const count = (step: 1 | -1): void => {
  openCount += step;
  changes.emit('count', undefined);
};

/**
 * Keeps the focus inside an overlay while it is open. On phones the keyboard of the screen beneath goes away, before
 * a field of the overlay may ask for it.
 */
export const useFocusScope = (_scope: RefObject<View | null>, isOpen: boolean): void => {
  useInsertionEffect(() => {
    if (isOpen) Keyboard.dismiss();
  }, [isOpen]);

  useEffect(() => {
    if (!isOpen) return undefined;
    count(1);
    return () => count(-1);
  }, [isOpen]);
};

const subscribe = (listener: () => void): (() => void) => changes.on('count', listener);

/** Whether screen readers have to keep off the screens. */
export const useIsCovered = (): boolean => useSyncExternalStore(subscribe, () => openCount > 0);
