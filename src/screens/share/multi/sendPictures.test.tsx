import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { album } from '@/platform/album';
import { systemShare } from '@/platform/share';
import { sendPictures } from './sendPictures';

startSandbox();

/** Files that lie on the phone. */
let files: Set<string>;
let sent: string[][];

/** A network that loses every address with "lost" in it. */
const download = async (address: string): Promise<string> => {
  if (address.includes('lost')) throw new Error('404');
  files.add(address);
  return address;
};

beforeEach(() => {
  [files, sent] = [new Set(), []];
  vi.spyOn(album, 'download').mockImplementation(download);
  vi.spyOn(album, 'deleteLater').mockImplementation((file) => void files.delete(file));
  vi.spyOn(systemShare, 'pictures').mockImplementation(async (pictures) => {
    sent.push([...pictures]);
    return 'shared';
  });
});

const drawPoster = async (): Promise<string> => {
  files.add('poster');
  return 'poster';
};

it('sends the poster in place of the first picture, fifty times without leaving a file', async () => {
  for (let time = 0; time < 50; time += 1) {
    expect(await sendPictures({ text: '大衣', pictures: ['a', 'b', 'c'], drawPoster })).toBe('shared');
  }
  expect(sent).toHaveLength(50);
  expect(sent[0]).toEqual(['poster', 'b', 'c']);
  expect(files.size).toBe(0);
});

it('sends the picture itself where the poster can’t be drawn, and says so', async () => {
  render(<Root />);
  const failing = () => Promise.reject(new Error('out of memory'));
  await act(() => sendPictures({ text: '大衣', pictures: ['a', 'b'], drawPoster: failing }));
  expect(sent[0]).toEqual(['a', 'b']);
  expect(screen.getByText(/二维码图生成失败/)).toBeTruthy();
});

it.each([
  ['重试', ['a', 'lost', 'c']],
  ['分享其余2张', ['a', 'c']],
  ['取消', undefined],
])('where a picture doesn’t come, “%s” sends %j', async (choice, pictures) => {
  render(<Root />);
  const sending = sendPictures({ text: '大衣', pictures: ['a', 'lost', 'c'] });
  await screen.findByText('1张图片没有加载出来');
  vi.mocked(album.download).mockImplementation(async (address) => {
    files.add(address);
    return address;
  });
  await act(async () => fireEvent.click(screen.getByText(choice)));
  expect(await sending).toBe(pictures ? 'shared' : 'cancelled');
  expect([sent[0], files.size]).toEqual([pictures, 0]);
});

it('sends nothing when the question about a missing picture is left', async () => {
  render(<Root />);
  const sending = sendPictures({ text: '大衣', pictures: ['a', 'lost'] });
  await screen.findByText('1张图片没有加载出来');
  await waitFor(() => {
    fireEvent.keyDown(document.body, { key: 'Escape' });
    expect(screen.queryByText('1张图片没有加载出来')).toBeNull();
  });
  expect([await sending, sent, files.size]).toEqual(['cancelled', [], 0]);
});

it('sends a text alone where there are no pictures', async () => {
  const text = vi.spyOn(systemShare, 'text').mockResolvedValue('shared');
  expect(await sendPictures({ text: '大衣', pictures: [], drawPoster })).toBe('shared');
  expect([text.mock.lastCall, files.size]).toEqual([['大衣'], 0]);
});
