import { createContext, useContext } from 'react';

/** How often the screen's dimensions have changed. */
export const Measures = createContext(0);

/** Renders the component again when the screen's dimensions change, even a memoised one. */
export const useMeasures = (): number => useContext(Measures);
