import type { MouseEvent } from 'react';
import type { openingField as onPhone } from './openingField';

/** Focusing it with the Tab key must not open the search screen; a click or Enter does. */
export const openingField = ((open) => ({
  readOnly: true,
  onSubmitEditing: open,
  onClick: (event: MouseEvent) => {
    event.stopPropagation();
    open();
  },
})) satisfies typeof onPhone;
