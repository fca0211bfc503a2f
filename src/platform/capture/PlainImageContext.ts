import { createContext } from 'react';

/** True where pictures must lie in the phone's memory: Android captures nothing that lies in its graphics chip's. */
export const PlainImageContext = createContext(false);
