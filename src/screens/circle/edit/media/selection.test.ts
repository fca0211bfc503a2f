import { expect, it, vi } from 'vitest';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Toast } from '@/components/overlay/Toast';
import { getOrderKey, getSelected, select, toggle } from './selection';

startSandbox();

it('numbers nine pictures in the order of choosing, and closes the gap that one leaves', () => {
  for (const url of 'cabdefghij') toggle('image', url);
  expect(getSelected('image').join('')).toBe('cabdefghi');
  toggle('image', 'a');
  expect(['c', 'b', 'i', 'a'].map((url) => getOrderKey(getSelected('image'), url))).toEqual(['1', '2', '8', '']);
});

it('takes pictures or one video, and says so where somebody asked', () => {
  const info = vi.spyOn(Toast, 'info').mockReturnValue();
  for (const url of 'xyx') toggle('video', url);
  expect(getSelected('video')).toEqual([]);
  select('video', ['x']);
  toggle('image', 'a', false);
  expect(info).not.toHaveBeenCalled();
  toggle('image', 'a');
  expect([getSelected('image'), getSelected('video')]).toEqual([[], ['x']]);
  expect(info.mock.lastCall?.[0]).toBe('只能选择图片或者视频');
});
