/*
 * Renders the launch advert and moves mocked time forward to check the two ways in which it closes
 * by itself: after its countdown, or after waiting in vain for the picture.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import type { Advert } from '@/framework/api/records/advert';
import { Store } from '@/framework/store/Store';
import { FullScreenAdvert } from './FullScreenAdvert';

const open = () => {
  new Store({ state: { site: {} } });
  const onClose = vi.fn();
  const advert = { id: 1, title: '上新', resource_url: 'https://a.com/start.jpg' } as unknown as Advert;
  render(<FullScreenAdvert adPromote={[advert]} onClose={onClose} onPress={vi.fn()} />);
  return onClose;
};
const pass = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));

it('counts from the moment when its picture is there', async () => {
  const onClose = open();
  // Still within the wait of 1000 ms, so the advert is open but has no skip button yet.
  await pass(900);
  expect(screen.queryByText(/跳过/)).toBeNull();
  const picture = document.querySelector('img[src*="start"]') ?? expect.fail('no picture');
  fireEvent.load(Object.defineProperties(picture, { naturalWidth: { value: 750 }, naturalHeight: { value: 1624 } }));
  expect(screen.getByText('跳过 5s')).toBeTruthy();
  // Four ticks fit into 4.5 s: 5 - 4 = 1.
  await pass(4500);
  expect(screen.getByText('跳过 1s')).toBeTruthy();
  expect(onClose).not.toHaveBeenCalled();
  // The fifth tick comes after 0.5 s and starts the 800 ms fade, so closing takes 1.3 s of these
  // 1.5 s.
  await pass(1500);
  expect(onClose).toHaveBeenCalledOnce();
});

it('gives way when its picture does not come', async () => {
  const onClose = open();
  await pass(1100);
  expect(onClose).toHaveBeenCalledOnce();
});
