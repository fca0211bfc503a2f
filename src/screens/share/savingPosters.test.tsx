import { fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { ChinaTime } from '@/framework/date/ChinaTime';
import { album } from '@/platform/album';
import { systemShare } from '@/platform/share';
import { WechatLib } from '@/utils/outsideFirms';
import { sendToCircle } from './multi/sendToCircle';
import { seasonOf } from './collage/collageTexts';
import ItemShareMultiScreen from './ItemShareMultiScreen';
import ItemShareViewshotScreen from './ItemShareViewshotScreen';

startSandbox();

const FULL = new Error('ENOSPC: no space left on device');

/** Takes whatever is painted. */
class Canvas {
  getContext = (): unknown => new Proxy({}, { get: () => () => ({}), set: () => true });
  convertToBlob = async (): Promise<Blob> => new Blob(['jpeg']);
}

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(album, 'addAndDelete').mockRejectedValue(FULL);
});

const open = (goods: object): void => {
  const route = { key: 'a', name: 'a', params: { goodsInfo: { gid: 7, item_title: '大衣', ...goods } } };
  render(
    <Root>
      <ItemShareViewshotScreen route={route} />
    </Root>,
  );
};

it.each([
  ['a collage that the phone can’t draw', undefined, '拼图创建失败, 请重试'],
  ['a collage that the album doesn’t take', Canvas, '拼图保存失败 - 手机存储空间不足，请清理后再试'],
])('%s is told of in the app’s words', async (_what, canvas, words) => {
  vi.stubGlobal('OffscreenCanvas', canvas);
  open({});
  fireEvent.click(screen.getByLabelText('保存拼图'));
  await screen.findByText(words);
});

it('a poster for which the phone has no room says so', async () => {
  const sending = sendToCircle({ text: '大衣', pictures: ['a'], drawPoster: async () => 'poster' });
  await expect(sending).rejects.toThrow('手机存储空间不足');
});

const shown = (name: string) =>
  [...document.querySelectorAll('img')].filter(({ src }) => src.includes(name)) as [HTMLImageElement];

const settle = (name: string, isThere: boolean): void => {
  for (let tries = 0; shown(name)[0] && tries < 5; tries += 1) {
    const [picture] = shown(name);
    Object.defineProperties(picture, { naturalWidth: { value: 100 }, naturalHeight: { value: 100 } });
    fireEvent(picture, new Event(isThere ? 'load' : 'error'));
    if (isThere) return;
  }
};

it('a collage has no gap: it waits for its pictures, and those that fail are told of and can be tried again', async () => {
  vi.stubGlobal('OffscreenCanvas', undefined);
  open({ item_pic_url_list: ['/one.jpg', '/two.jpg', '/three.jpg'] });
  settle('one', true);
  settle('two', true);
  fireEvent.click(screen.getByLabelText('保存拼图'));
  settle('three', false);
  await screen.findByText('有图片没有加载出来，请重试');
  fireEvent.click(screen.getByText(/^1张图片没有加载出来/));
  expect(screen.queryByText(/张图片没有加载出来/)).toBeNull();
  fireEvent.click(screen.getByLabelText('保存拼图'));
  settle('one', true);
  settle('two', true);
  await vi.advanceTimersByTimeAsync(3000);
  expect(screen.queryByText('拼图创建失败, 请重试')).toBeNull();
  settle('three', true);
  await screen.findByText('拼图创建失败, 请重试');
});

it('sends the picture itself in place of a poster that shows only the grey mark', async () => {
  vi.stubGlobal('OffscreenCanvas', Canvas);
  vi.spyOn(album, 'download').mockImplementation(async (address) => address);
  const sent = vi.spyOn(systemShare, 'pictures').mockResolvedValue('cancelled');
  const goodsInfo = { gid: 7, item_title: '大衣', item_pic_url_list: ['/one.jpg', '/two.jpg'] };
  render(
    <Root>
      <ItemShareMultiScreen route={{ key: 'a', name: 'a', params: { goodsInfo } }} />
    </Root>,
  );
  fireEvent.click(screen.getByText('分享至微信好友'));
  settle('one', false);
  await vi.waitFor(() => expect(sent.mock.lastCall?.[0]).toEqual(['/one.jpg', '/two.jpg']));
});

it('says that the words are copied only if they are', async () => {
  vi.stubGlobal('OffscreenCanvas', Canvas);
  const share = vi.spyOn(WechatLib, 'isInstalled').mockResolvedValue(false);
  open({});
  fireEvent.click(screen.getByLabelText('清空文本'));
  fireEvent.click(screen.getByText('分享至朋友圈'));
  await vi.waitFor(() => expect(share).toHaveBeenCalled());
  expect(screen.queryByText(/商品描述已复制/)).toBeNull();
});

it('keeps the words that people have written when they leave out the link', () => {
  const goods = { item_no: 'A1', item_title: '大衣', goods_mobile_url: 'https://tavo.test/1' };
  open(goods);
  const field = screen.getByPlaceholderText<HTMLTextAreaElement>('请输入您要分享的文本');
  fireEvent.change(field, { target: { value: `今天到货 ${field.value}` } });
  fireEvent.click(screen.getByLabelText('附带链接'));
  expect(field.value).toMatch(/^今天到货 \[货号: A1\] 大衣;[^详]*$/);
  fireEvent.click(screen.getByLabelText('附带链接'));
  expect(field.value).toMatch(/详情: https:\/\/tavo.test\/1$/);
});

it('sells for autumn and winter from July on', () =>
  expect([5, 6].map((month) => seasonOf(ChinaTime.of(2026, month, 15)))).toEqual([
    '2026 SPRING / SUMMER',
    '2026 AUTUMN / WINTER',
  ]));
