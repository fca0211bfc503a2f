import { expect, it, vi } from 'vitest';
import { beginScenario } from '@/sandbox/scenarios';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { apiMap } from '@/framework/api/apiMap';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { RecommendedVideos } from '@/screens/video/recommended/RecommendedVideos';
import { findPlaybackError, GONE, OFFLINE, UNPLAYABLE } from './findPlaybackError';

const sandbox = startSandbox();

it('reports a video as gone only where its server says so', async () => {
  const reported: unknown[] = [];
  sandbox.answer(apiMap.video.postInvalidGoods, ({ goodsId }) => void reported.push(goodsId));
  const videos = new RecommendedVideos();
  await videos.start();
  beginScenario(sandbox.world, 'lost-videos');
  const lost = videos.view.rows.find(({ gid }) => gid % 3 === 0);
  const there = videos.view.rows.find(({ gid }) => gid % 3 !== 0);
  if (!lost || !there) throw new Error('No such videos');
  expect([await findPlaybackError(lost), await findPlaybackError(there)]).toEqual([GONE, UNPLAYABLE]);

  const isDown = async (_url: string, { method }: RequestInit = {}): Promise<Response> => {
    if (method !== 'HEAD') throw new TypeError('Failed to fetch');
    return new Response('', { status: 503 });
  };
  vi.stubGlobal('fetch', isDown);
  expect(await findPlaybackError(there)).not.toBe(GONE);

  vi.stubGlobal('fetch', () => Promise.reject(new TypeError('Failed to fetch')));
  expect(await findPlaybackError(there)).toContain('网络不稳定');
  vi.stubGlobal('fetch', async () => new Response('', { status: 503 }));
  expect(await findPlaybackError(there)).toContain('网络不稳定');
  Store.update(STATEKEYS.IS_NONE_NETWORK, true);
  expect(await findPlaybackError(there)).toBe(OFFLINE);
  expect(reported).toEqual([lost.gid]);
});
