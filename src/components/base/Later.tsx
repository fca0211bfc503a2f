import { useDeferredValue, type ReactNode } from 'react';

interface Props {
  children: ReactNode;
  /** Keeps the place of what would push its neighbours away. */
  place?: ReactNode;
}

/**
 * What a page needn't have in its first picture. It is drawn right after that, in short steps between which the app
 * takes touches: so the page stands soon after the tap, even on a cheap phone.
 */
export const Later = ({ children, place }: Props) => (useDeferredValue(true, false) ? children : place);
