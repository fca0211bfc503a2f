import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { Toast } from '@/components/overlay/Toast';
import { apiMap } from '@/framework/api/apiMap';
import { album } from '@/platform/album';
import { fetchShopDetail } from '@/utils/shop/getShopDetailCommon';
import { WechatLib } from '@/utils/outsideFirms';
import { showShopCard } from '../showShopCard';

const sandbox = startSandbox();

const kept = vi.fn();

/** A canvas that takes every stroke: this window has none. */
class Canvas {
  getContext = () => new Proxy({}, { get: () => () => ({ width: 1 }), set: () => true });
  convertToBlob = async () => new Blob(['picture']);
}

beforeEach(async () => {
  kept.mockReset().mockResolvedValue(undefined);
  vi.spyOn(album, 'addAndDelete').mockImplementation(kept);
  vi.stubGlobal('OffscreenCanvas', Canvas);
  let made = 0;
  vi.spyOn(URL, 'createObjectURL').mockImplementation(() => `blob:${(made += 1)}`);
  signInAs(sandbox, 'owner');
  render(<Root />);
  showShopCard(await fetchShopDetail({ sid: 42023, zdid: 42 }), 'buttons');
  await screen.findByRole('button', { name: '保存' });
});

it('saves card and code once, however often it is pressed, and closes', async () => {
  const success = vi.spyOn(Toast, 'success');
  for (let tap = 0; tap < 5; tap += 1) fireEvent.click(screen.getByRole('button', { name: /^保存/ }));
  await waitFor(() => expect(screen.queryByRole('button', { name: /^保存/ })).toBeNull());
  expect([kept.mock.calls.length, success.mock.lastCall?.[0]]).toEqual([2, '已保存到相册']);
});

it('says why it could not be saved', async () => {
  const fail = vi.spyOn(Toast, 'fail');
  kept.mockRejectedValue(new Error('write failed: ENOSPC (No space left on device)'));
  fireEvent.click(screen.getByRole('button', { name: '保存' }));
  await waitFor(() => expect(fail.mock.lastCall?.[0]).toBe('手机存储空间不足，请清理后再试'));
});

it('stays open when it was shared, and the share counts for the stall', async () => {
  vi.spyOn(WechatLib, 'isInstalled').mockResolvedValue(true);
  const send = vi.spyOn(WechatLib, 'shareLocalImage').mockResolvedValue({ errCode: 0, type: 'x' });
  fireEvent.click(screen.getByRole('button', { name: '分享' }));
  fireEvent.click(await screen.findByRole('button', { name: /微信好友/ }));
  await waitFor(() => expect(sandbox.countOf(apiMap.points.shareShop)).toBe(1));
  expect(send).toHaveBeenCalledTimes(1);
  expect(screen.queryByRole('button', { name: '保存' })).not.toBeNull();
});
