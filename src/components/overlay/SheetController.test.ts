import { beforeEach, expect, it, vi } from 'vitest';
import { SheetController } from './SheetController';

beforeEach(SheetController.clearMapItem);

it('settles the promise once, with the first answer', async () => {
  const wait = new Promise((resolve, reject) => SheetController.setMapItem('sheet', { resolve, reject }));
  SheetController._resolve('other');
  SheetController._resolve('sheet', '红');
  SheetController._reject('sheet', '蓝');
  await expect(wait).resolves.toBe('红');
  expect([...SheetController.getMapKeys()]).toEqual([]);
});

it('never takes its reserved keys', () => {
  const resolve = vi.fn();
  SheetController.setMapItem('_resolve', { resolve });
  SheetController._resolve('_resolve');
  expect(resolve).not.toHaveBeenCalled();
});

it.each([
  [false, true],
  [true, false],
])('closed for a while, unique %s: can be opened again %s', (isUnique, isKept) => {
  const reject = vi.fn();
  const factory = vi.fn();
  SheetController.setMapItem('sheet', { reject, factory, isUnique, promise: Promise.resolve() });
  SheetController._closeTemporary('sheet', 'reject', 'later');
  expect(reject).toHaveBeenCalledWith('later');
  expect(SheetController.getMapItem('sheet')).toEqual(isKept ? { factory, isUnique } : undefined);
});
