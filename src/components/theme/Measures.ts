import { createContext, useContext } from 'react';

/** How often the screen's measures have changed. */
export const Measures = createContext(0);

/** Renders the component again when they change, also a memoised one. */
export const useMeasures = (): number => useContext(Measures);
