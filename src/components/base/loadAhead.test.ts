import { expect, it, vi } from 'vitest';
import { countOpen } from '../../framework/api/exchange/openExchanges';
import { loadAhead } from './loadAhead';

it('loads in order when every answer has come, the newest screen first, and past what fails', async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  const loaded: string[] = [];
  const code = (name: string) => async () => void loaded.push(name);
  let answer!: () => void;
  const exchange = countOpen(new Promise<void>((resolve) => (answer = resolve)));
  loadAhead(code('goods page'), () => Promise.reject(new Error('Failed to fetch')), code('cart'));
  loadAhead(code('sheet'));
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(loaded).toEqual([]);
  answer();
  await exchange;
  await vi.waitFor(() => expect(loaded).toEqual(['sheet', 'goods page', 'cart']));
});
