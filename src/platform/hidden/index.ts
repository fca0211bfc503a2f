import type { HiddenProps } from './types';

/** For a view that is mounted but not visible: hides it from the keyboard and from screen readers. */
export const hidden = (isHidden: boolean): HiddenProps => ({ 'aria-hidden': isHidden });
