import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { startSandbox } from '../../../../tests/sandbox/startSandbox';
import { Root } from '../../../components/overlay/Root';
import { album } from '../../../platform/album';
import * as capture from '../../../platform/capture/drawView';
import NotificationReportedBillsScreen from './NotificationReportedBillsScreen';

vi.mock('../../../platform/capture/drawView');

startSandbox();

const open = (count: number): void => {
  const items = Array.from({ length: count }, (_, place) => ({
    goodsNo: `货${place}号`,
    color: '红',
    size: 'M',
    price: 100,
    count: 1,
    shopName: '锦丽',
  }));
  const route = { key: 'a', name: 'a', params: { items } };
  render(
    <Root>
      <NotificationReportedBillsScreen route={route as never} />
    </Root>,
  );
};

it('a long report is saved in several pictures, and after a failure only those that are missing', async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  // What can be read on a picture stands for it.
  vi.mocked(capture.drawView).mockImplementation(async (view) => (view as unknown as HTMLElement).textContent);
  const saved: string[] = [];
  let isFull = false;
  vi.spyOn(album, 'addAndDelete').mockImplementation(async (picture) => {
    if (isFull) throw new Error('ENOSPC');
    saved.push(picture);
    isFull = saved.length === 1;
  });
  open(101);

  fireEvent.click(screen.getByText('导出备货单'));
  await screen.findByText('共 2 张图片，只保存了前 1 张 - 手机存储空间不足，请清理后再试');
  isFull = false;
  fireEvent.click(screen.getByText('导出备货单'));
  await screen.findByText('已保存 2 张图片到相册');

  expect(saved.flatMap((picture) => picture.match(/货\d+号/g))).toEqual(
    Array.from({ length: 101 }, (_, place) => `货${place}号`),
  );
  expect(saved.map((picture) => /第.*张/.exec(picture)?.[0])).toEqual(['第 1 张，共 2 张', '第 2 张，共 2 张']);
  expect(saved.map((picture) => picture.includes('共 101 件'))).toEqual([false, true]);
});
