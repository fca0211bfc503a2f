/** What stands below the text field. */
export type ActionBoarType = 'emoji' | 'toolbox';

export interface BottomSpace {
  board?: ActionBoarType;
  /** As far as the keyboard covers the page; 0 while it is hidden. */
  keyboard: number;
}

const BOARD_HEIGHT = 250;

export const CLOSED: BottomSpace = { keyboard: 0 };

/**
 * The button of a board: it opens it, closes it again, or takes the place of the other one. The keyboard gives way at
 * once, so that the field goes from one height to the other without coming down between.
 */
export const pressBoard = ({ board, keyboard }: BottomSpace, pressed: ActionBoarType): BottomSpace =>
  board === pressed && keyboard === 0 ? CLOSED : { board: pressed, keyboard: 0 };

/** An open board closes once the keyboard is shown. */
export const keyboardMoved = (space: BottomSpace, keyboard: number): BottomSpace =>
  keyboard > 0 ? { keyboard } : { ...space, keyboard };

export const heightOf = ({ board, keyboard }: BottomSpace): number => keyboard || (board ? BOARD_HEIGHT : 0);
