import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { NewsPost } from '@/framework/api/records/post';
import { clipboard } from '@/platform/clipboard';
import { Root } from '../overlay/Root';
import { sheetServices } from './sheetServices';
import { showNewsShareSheet } from './showNewsShareSheet';

const post = {
  title: '羊毛大衣',
  goods_wap_url: 'https://example.com/goods/1',
  img_list: ['https://example.com/1.jpg'],
  video_url: '',
} as NewsPost;

const press = (text: string) => act(async () => void fireEvent.click(screen.getByText(text)));
const openFor = (changes: Partial<NewsPost>, onConfirm = vi.fn()) =>
  act(() => void showNewsShareSheet({ ...post, ...changes }, { onConfirm }));

beforeEach(() => void render(<Root />));
afterEach(() => void vi.restoreAllMocks());

it.each([
  ['分享成功', async () => 'shared' as const, 1],
  [null, async () => 'cancelled' as const, 1],
  [null, async () => 'handedOver' as const, 1],
  ['网络异常', () => Promise.reject({ code: 5, msg: '网络异常' }), 0],
  ['出错了(>_<)...', () => Promise.reject({ code: 1 }), 0],
])('a share that ends with "%s"', async (message, share, confirmations) => {
  const onConfirm = vi.fn();
  sheetServices.share = vi.fn(share);
  openFor({}, onConfirm);
  await press('微信好友');
  expect(sheetServices.share).toHaveBeenCalledWith('wechat', {
    title: post.title,
    text: post.title,
    icon: post.img_list[0],
    link: post.goods_wap_url,
  });
  expect(screen.queryByRole('alert')?.lastChild?.textContent ?? null).toBe(message);
  expect(onConfirm).toHaveBeenCalledTimes(confirmations);
});

it('offers no link where there is none', async () => {
  const setText = vi.spyOn(clipboard, 'setText');
  openFor({ goods_wap_url: '' });
  expect(screen.queryByText('微信好友')).toBeNull();
  await press('复制链接');
  expect(screen.getByText('分享至')).toBeTruthy();
  expect(setText).not.toHaveBeenCalled();
});

it.each([
  ['复制标题', () => Promise.resolve(), '标题已复制到剪贴板, 粘贴即可'],
  ['复制链接', () => Promise.reject(new Error('not allowed')), '复制失败'],
])('%s tells whether the clipboard took it', async (entry, setText, message) => {
  vi.spyOn(clipboard, 'setText').mockImplementation(setText);
  openFor({});
  await press(entry);
  expect(screen.getByText(message)).toBeTruthy();
});
