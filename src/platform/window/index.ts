import { Platform } from 'react-native';
import { setBackgroundColorAsync } from 'expo-system-ui';
import type { SetWindowColor } from './types';

/** On Android the window is visible between two cards while they slide. */
export const setWindowColor = ((color) => {
  if (Platform.OS === 'android') void setBackgroundColorAsync(color).catch(() => undefined);
}) satisfies SetWindowColor;
