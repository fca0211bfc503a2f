/** What stands below the text field. */
export type ActionBoarType = 'emoji' | 'toolbox';

export interface BottomSpace {
  board?: ActionBoarType;
  /** Height of the page that the keyboard covers; 0 while it is hidden. */
  keyboard: number;
}

const BOARD_HEIGHT = 250;

export const CLOSED: BottomSpace = { keyboard: 0 };

/**
 * A press on a board's button opens the board, closes it, or replaces the other one. The keyboard's height counts as 0
 * at once, so that the field moves straight to its new position.
 */
export const pressBoard = ({ board, keyboard }: BottomSpace, pressed: ActionBoarType): BottomSpace =>
  board === pressed && keyboard === 0 ? CLOSED : { board: pressed, keyboard: 0 };

/** An open board closes once the keyboard is shown. */
export const keyboardMoved = (space: BottomSpace, keyboard: number): BottomSpace =>
  keyboard > 0 ? { keyboard } : { ...space, keyboard };

export const heightOf = ({ board, keyboard }: BottomSpace): number => keyboard || (board ? BOARD_HEIGHT : 0);
