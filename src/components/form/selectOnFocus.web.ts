import type { MouseEvent } from 'react';

let entered: EventTarget | undefined;

/**
 * With `selectTextOnFocus` the text is selected a moment later, and a digit typed before that would be replaced by the
 * next one. This selects it with the click that focuses the field. The Tab key selects the text by itself.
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
