import { expect, it, vi } from 'vitest';
import { createPreloader } from './preloadWhenIdle';

it('loads in order when the app is at rest, the newest screen first, and past what fails', async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  const loaded: string[] = [];
  const code = (name: string) => async () => void loaded.push(name);
  let rest!: () => void;
  const atRest = new Promise<void>((resolve) => (rest = resolve));
  const preload = createPreloader(() => atRest);
  preload(code('goods page'), () => Promise.reject(new Error('Failed to fetch')), code('cart'));
  preload(code('sheet'));
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(loaded).toEqual([]);
  rest();
  await vi.waitFor(() => expect(loaded).toEqual(['sheet', 'goods page', 'cart']));
});
