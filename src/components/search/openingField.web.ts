import type { MouseEvent } from 'react';
import type { openingField as onPhone } from './openingField';

/** The Tab key passes it on the way to what was found; a click or Enter opens. */
export const openingField = ((open) => ({
  readOnly: true,
  onSubmitEditing: open,
  onClick: (event: MouseEvent) => {
    event.stopPropagation();
    open();
  },
})) satisfies typeof onPhone;
