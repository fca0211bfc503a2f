import type { MouseEvent } from 'react';

let entered: EventTarget | undefined;

/**
 * With `selectTextOnFocus` the text is selected a moment later, and a digit typed by then is replaced by the next one.
 * The click that enters the field ends before any key. The Tab key selects by itself.
 */
export const selectOnFocus: object = {
  onMouseDown: ({ currentTarget }: MouseEvent<HTMLInputElement>) => {
    entered = currentTarget === document.activeElement ? undefined : currentTarget;
  },
  onClick: ({ currentTarget }: MouseEvent<HTMLInputElement>) => {
    if (currentTarget === entered) currentTarget.select();
    entered = undefined;
  },
};
