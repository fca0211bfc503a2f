import { expect, it } from 'vitest';
import { CLOSED, heightOf, keyboardMoved, pressBoard, type BottomSpace } from './bottomSpace';

type Step = (space: BottomSpace) => BottomSpace;

const press =
  (board: 'emoji' | 'toolbox'): Step =>
  (space) =>
    pressBoard(space, board);
const keyboard =
  (height: number): Step =>
  (space) =>
    keyboardMoved(space, height);

it.each<[string, Step[], number[]]>([
  ['a board opens, changes and closes', [press('emoji'), press('toolbox'), press('toolbox')], [250, 250, 0]],
  ['a board takes the place of the keyboard', [keyboard(336), press('emoji'), keyboard(0)], [336, 250, 250]],
  ['the keyboard takes the place of a board', [press('emoji'), keyboard(336), keyboard(0)], [250, 336, 0]],
  [
    'the board that lay under the keyboard opens again',
    [press('emoji'), keyboard(336), press('emoji')],
    [250, 336, 250],
  ],
])('%s without coming down between', (_name, steps, heights) => {
  let space = CLOSED;
  expect(steps.map((step) => heightOf((space = step(space))))).toEqual(heights);
});
