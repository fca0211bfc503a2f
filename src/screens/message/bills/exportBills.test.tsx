import { render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { album } from '@/platform/album';
import { exportBills } from './exportBills';
import { toPictures } from './reportedBills';

startSandbox();

it('a long report is saved in several pictures, and after a failure only those that are missing', async () => {
  render(<Root>{null}</Root>);
  const rows = Array.from({ length: 101 }, (_, place) => `货${place}号`);
  const pictures = toPictures(rows);
  expect(pictures.flat()).toEqual(rows);

  const saved: string[] = [];
  let isFull = false;
  vi.spyOn(album, 'addAndDelete').mockImplementation(async (picture) => {
    if (isFull) throw new Error('ENOSPC');
    saved.push(picture);
    isFull = true;
  });
  const draw = async (place: number) => ({ capture: async () => `picture ${place}` });

  const done = await exportBills(pictures.length, 0, draw);
  await screen.findByText('共 2 张图片，只保存了前 1 张 - 手机存储空间不足，请清理后再试');
  isFull = false;
  expect(await exportBills(pictures.length, done, draw)).toBe(0);
  await screen.findByText('已保存 2 张图片到相册');
  expect(saved).toEqual(['picture 0', 'picture 1']);
});
