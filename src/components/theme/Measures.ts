import { createContext, useContext } from 'react';

/** How often the screen's measures have changed. */
export const Measures = createContext(0);

/** Draws a part again when they do, also one that draws only what is new to it. */
export const useMeasures = (): number => useContext(Measures);
