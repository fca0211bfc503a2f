import { createContext } from 'react';

/** Whether a component is on the visible tab page. Lists on other pages don't move the shared header. */
export const PageVisible = createContext(true);
