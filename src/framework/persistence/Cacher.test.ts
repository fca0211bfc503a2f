import { afterEach, expect, it, vi } from 'vitest';
import { Cacher } from './Cacher';

afterEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
});

it('keeps records and texts as files until they are gone', async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  await Cacher.set('record', { id: 1, sizes: ['M'] });
  await Cacher.set('text', 'T恤');
  expect(await Cacher.get('record')).toEqual({ id: 1, sizes: ['M'] });
  expect(await Cacher.get('text')).toBeNull();
  localStorage.clear();
  await expect(Cacher.get('record')).rejects.toThrow();
});

it('prefers the memory, whatever it holds', async () => {
  await Cacher.set('shadowed', 1);
  expect(Cacher.set('shadowed', undefined, true)).toBeUndefined();
  expect(await Cacher.get('shadowed')).toBeUndefined();
});
