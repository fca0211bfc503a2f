import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { lazyScreen } from './lazyScreen';

it('fetches code again that did not come, and then draws it at once', async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  const load = vi.fn(async () => ({ default: () => '进货车' }));
  load.mockRejectedValueOnce(new Error('Loading module failed'));
  const Cart = lazyScreen(load);
  await act(async () => render(<Cart />));
  expect(document.body.textContent).not.toMatch(/Loading/);
  await act(async () => fireEvent.click(screen.getByText('重新加载')));
  expect(screen.getByText('进货车')).toBeTruthy();
  render(<Cart />);
  expect(screen.getAllByText('进货车')).toHaveLength(2);
  expect(load).toHaveBeenCalledTimes(2);
});
