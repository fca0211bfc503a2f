import { createContext } from 'react';

/** Whether a part lies on the page in sight. Lists on other pages leave the head alone. */
export const PageVisible = createContext(true);
