import { expect, it } from 'vitest';
import type { Visitor } from '../LiveSocket';
import { visibleVisitors, visitorText, withoutVisitor, withVisitor } from './visitors';

it.each([
  ['abcdef', 'buy', 'ab***  正在去买'],
  ['林', 'buy', '林***  正在去买'],
  ['', 'buy', '***  正在去买'],
  ['abcdef', 'enter', 'abcdef  来了'],
])('says of "%s" who does "%s": %s', (name, status, text) => expect(visitorText({ id: '1', name, status })).toBe(text));

it('shows three at once, and the next when the first has gone', () => {
  const come = (list: readonly Visitor[], id: number, status = 'enter') =>
    withVisitor(list, { id: String(id), name: '', status });
  const ids = (list: readonly Visitor[]) => visibleVisitors(list).map(({ id }) => id);
  const four = [1, 2, 3, 4].reduce((list, id) => come(list, id), [] as readonly Visitor[]);
  expect(ids(come(four, 5, 'leave'))).toEqual(['1', '2', '3']);
  expect(ids(withoutVisitor(four, '1'))).toEqual(['2', '3', '4']);
  expect(ids(withoutVisitor(four, '2'))).toEqual(['3', '4']);

  // Nobody waits for minutes.
  const crowd = Array.from({ length: 200 }, (_, id) => id + 10).reduce((list, id) => come(list, id), four);
  expect(ids(withoutVisitor(crowd, '3'))).toEqual(['190', '191', '192']);
});
