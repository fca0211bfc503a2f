import { readFileSync } from 'node:fs';
import { expect, it } from 'vitest';
import { signInAs } from '../../../tests/sandbox/signInAs';
import { startSandbox } from '../../../tests/sandbox/startSandbox';
import { ApiClient } from '../../framework/api/ApiClient';
import { uploadFields } from './ossSignature';

const sandbox = startSandbox();

it('stores a video by a signed form, and once it has been looked at buyers watch that very video', async () => {
  // This phone's clock is 20 minutes slow.
  sandbox.world.clock.advance(1200);
  signInAs(sandbox, 'seller-one');
  const video = readFileSync('sandbox/videos/tops.mp4');
  const { host, dir, Credentials } = (await ApiClient.news.getOSSUploadSign({})).data;
  const key = `${dir}1_新款 视频.mp4`;
  const leave = { host, dir, domain: host, ...Credentials, AccessKeyID: Credentials.AccessKeyId };
  const store = async (objectKey: string): Promise<number> => {
    const form = new FormData();
    for (const [name, value] of uploadFields(leave, key)) form.append(name, name === 'key' ? objectKey : value);
    form.append('file', new Blob([video], { type: 'video/mp4' }), 'video.mp4');
    const sent = new Response(form);
    const headers = { 'content-type': String(sent.headers.get('content-type')) };
    return (await fetch(host, { method: 'POST', headers, body: await sent.arrayBuffer() })).status;
  };
  expect([await store(`${dir}other.mp4`), await store(key)]).toEqual([403, 204]);

  const info = (await ApiClient.news.getVideoExtendInfo({ video_url: host + key })).data;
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
