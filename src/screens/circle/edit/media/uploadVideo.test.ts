import { readFileSync } from 'node:fs';
import { afterEach, expect, it, vi } from 'vitest';
import { RequestToSandbox } from '@/tests/sandbox/RequestToSandbox';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { addFault } from '@/sandbox/world/faults';
import { ApiClient } from '@/framework/api/ApiClient';
import { sandboxUrl } from '@/framework/config/buildConfig';
import { OSS } from '@/framework/config/enums/constants';
import { settings } from '@/framework/config/settings';
import { uploadVideo } from './uploadVideo';

const sandbox = startSandbox();

const video = readFileSync('sandbox/videos/tops.mp4');
const FILE = 'file:///新款 视频.mp4';
const BUCKET = 'https://api-tavovosk.oss-cn-shenzhen.tavo.test';

const upload = () => uploadVideo(FILE, { width: 360, height: 480 }, new AbortController().signal, () => undefined);

/** Lets requests find the phone's video, and the bucket of the real platform. */
const openWays = (): void => {
  const toSandbox = fetch;
  vi.stubGlobal('XMLHttpRequest', RequestToSandbox);
  vi.stubGlobal('fetch', async (address: string, request?: RequestInit) =>
    address === FILE ? new Response(video) : toSandbox(address.replace(BUCKET, `${sandboxUrl}/outside/oss`), request),
  );
};

afterEach(() => {
  settings.gatewayAddress = '';
  Object.assign(OSS, { ENDPOINT: settings.ossEndpoint });
});

it('stores a video by a signed form, and once it has been looked at buyers watch that very video', async () => {
  // This phone's clock is 20 minutes slow.
  sandbox.world.clock.advance(1200);
  signInAs(sandbox, 'seller-one');
  openWays();
  const info = await upload();
  expect(info).toMatchObject({ video_duration: 6, video_size: video.length, video_resolution: '360x480' });
  const words = { title: '上身视频', item_no: 'X1', price: 99, imgs: [] };
  const body = { goods_id: null, shop_id: 42005, attach_link: 2, ...words, ...info } as const;
  const { data } = await ApiClient.news.postCircleList(body);
  expect(data.check_status).toBe(1);
  sandbox.world.clock.advance(21);
  signInAs(sandbox, 'buyer-full');
  const [post] = (await ApiClient.news.getCircleList({ page: 1, site_id: 42 })).data.items;
  expect(post?.title).toBe('上身视频');
  const watched = await fetch(encodeURI(String(post?.video_url)), { headers: { range: 'bytes=100-199' } });
  expect(Buffer.from(await watched.arrayBuffer())).toEqual(video.subarray(100, 200));
});

it('isn’t lost with one answer after the phone has worked on it for a minute', async () => {
  signInAs(sandbox, 'seller-one');
  openWays();
  addFault(sandbox.world, { on: 'oss-upload-sign', isCutOff: true, times: 1 });
  expect(await upload()).toMatchObject({ video_size: video.length });
});

it('sends it to the bucket of the real platform, signed for its region', async () => {
  signInAs(sandbox, 'seller-one');
  openWays();
  const sent = vi.spyOn(RequestToSandbox.prototype, 'open');
  const signed = vi.spyOn(FormData.prototype, 'append');
  settings.gatewayAddress = 'https://gateway.tavo.test';
  Object.assign(OSS, { ENDPOINT: 'oss-cn-shenzhen.tavo.test' });
  expect(await upload()).toMatchObject({ video_size: video.length });
  expect(sent.mock.calls).toEqual([['POST', BUCKET]]);
  expect(Object.fromEntries(signed.mock.calls)['x-oss-credential']).toContain('/cn-shenzhen/oss/');
});
