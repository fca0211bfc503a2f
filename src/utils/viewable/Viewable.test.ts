import { beforeEach, expect, it, vi } from 'vitest';
import { markRows, nearby, type MarkedRow } from './marks';
import * as Viewable from './Viewable';

beforeEach(() => void vi.useFakeTimers());

it('runs a tracker once its list has been quiet for a while', () => {
  const callback = vi.fn();
  const id = Viewable.getId();
  Viewable.mount(id, callback);
  for (let step = 0; step < 3; step += 1) {
    vi.advanceTimersByTime(200);
    Viewable.next(id);
  }
  vi.advanceTimersByTime(499);
  expect(callback).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(callback).toHaveBeenCalledTimes(1);

  Viewable.next(id);
  Viewable.unmount(id);
  Viewable.next(id);
  vi.advanceTimersByTime(1000);
  expect(callback).toHaveBeenCalledTimes(1);
});

const seenFrom = (first: number, last: number) => Array.from({ length: 100 }, (_, row) => row >= first && row <= last);

it.each([
  ['around what is seen', seenFrom(30, 35), 15, 16, 49],
  ['only what is seen on a small phone', seenFrom(30, 35), 0, 30, 35],
  ['the top while nothing is reported', [], 15, 0, 13],
])('marks %s', (_name, seen, reach, first, last) => {
  const rows: MarkedRow[] = Array.from({ length: 100 }, () => ({}));
  markRows(rows, nearby(seen, reach));
  expect(rows.map(({ isViewable }) => Boolean(isViewable))).toEqual(seenFrom(first, last));
});

it('replaces only the rows whose mark changes, and tells the grid only then', async () => {
  vi.useRealTimers();
  const rows = [{ gid: 1, isViewable: true }, { gid: 2 }];
  const [marked, unmarked] = rows;
  const lists: unknown[] = [];
  const callback = (list: unknown) => lists.push(list);
  Viewable.clearViewable({ list: rows, callback });
  await vi.waitFor(() => expect(lists).toEqual([rows]));
  expect(rows).toEqual([{ gid: 1, isViewable: false }, { gid: 2 }]);
  expect(rows[0]).not.toBe(marked);
  expect(rows[1]).toBe(unmarked);

  Viewable.clearViewable({ list: rows, callback });
  Viewable.onViewableItemsChange({ list: rows, viewableItems: [true], callback });
  await vi.waitFor(() => expect(rows[0]?.isViewable).toBe(true));
  expect(lists).toHaveLength(2);
});
