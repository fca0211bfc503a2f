import { createContext } from 'react';

/** Whether a component is on the visible tab page. What stands on the others neither moves nor reloads. */
export const PageVisible = createContext(true);
