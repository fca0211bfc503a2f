import type { HiddenProps } from './types';

/** For a view that stays drawn while nobody can see it: neither the keyboard nor a screen reader gets there. */
export const hidden = (isHidden: boolean): HiddenProps => ({ 'aria-hidden': isHidden });
