import { createContext } from 'react';

/**
 * True where pictures must lie in ordinary memory: Android can't capture those that lie in the GPU's (hardware
 * bitmaps).
 */
export const PlainImageContext = createContext(false);
