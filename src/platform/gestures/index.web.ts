import { View } from 'react-native';
import type { GestureRootView } from './types';

/** In the browser nothing uses the gesture library: leaving it out saves 55 KB on the first load. */
export const GestureRoot = View satisfies GestureRootView;
