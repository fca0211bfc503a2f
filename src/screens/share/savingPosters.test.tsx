import { fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { startSandbox } from '../../../tests/sandbox/startSandbox';
import { Root } from '../../components/overlay/Root';
import { album } from '../../platform/album';
import { sendToCircle } from './multi/sendToCircle';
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

it.each([
  ['a collage that the phone can’t draw', undefined, '拼图创建失败, 请重试'],
  ['a collage that the album doesn’t take', Canvas, '拼图保存失败 - 手机存储空间不足，请清理后再试'],
])('%s is told of in the app’s words', async (_what, canvas, words) => {
  vi.stubGlobal('OffscreenCanvas', canvas);
  const route = { key: 'a', name: 'a', params: { goodsInfo: { gid: 7, item_title: '大衣' } } };
  render(
    <Root>
      <ItemShareViewshotScreen route={route} />
    </Root>,
  );
  fireEvent.click(screen.getByLabelText('保存拼图'));
  await screen.findByText(words);
});

it('a poster for which the phone has no room says so', async () => {
  const sending = sendToCircle({ text: '大衣', pictures: ['a'], drawPoster: async () => 'poster' });
  await expect(sending).rejects.toThrow('手机存储空间不足');
});
