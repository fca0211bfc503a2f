import { expect, it } from 'vitest';
import { ApiClient } from '@/framework/api/ApiClient';
import { signInAs } from '../../tests/sandbox/signInAs';
import { startSandbox } from '../../tests/sandbox/startSandbox';
import { steerLive } from '../world/live/steer';

const sandbox = startSandbox();

const onAir = async () =>
  (await ApiClient.live.getLiveList({ site_id: 42, page: 1, pageSize: 50, show_status: 1 })).data.items;
const replays = async (page = 1) =>
  (await ApiClient.live.getLiveList({ site_id: 42, page, pageSize: 20, show_status: 6 })).data;

it('lists rooms on air, planned and recorded, each as its own page shows it', async () => {
  const { items, pageCount } = await replays();
  expect([items.length, pageCount, (await replays(2)).items.length]).toEqual([20, 2, 5]);
  const planned = (await ApiClient.live.getNearLiveList({ site_id: 42 })).data;
  const promoted = (await ApiClient.live.getAdList({ zdid: 42 })).data.items;
  const rooms = [...(await onAir()), ...planned, ...items];
  expect(promoted.every(({ live_id }) => rooms.some(({ id }) => id === live_id))).toBe(true);
  for (const room of rooms) {
    const { data } = await ApiClient.live.getLiveDetail({ id: room.id });
    // People come and go.
    expect({ ...data, online_num: room.online_num }).toEqual(room);
  }
});

it('leads to the goods of a room by the search that the intro asks with', async () => {
  const [room] = (await replays()).items;
  const { gid, cate_pid } = (await ApiClient.live.getNewLiveDesc({ live_id: Number(room?.id) })).data;
  const query = { page: 1, page_size: 50, gid, new_cate_id: cate_pid };
  const found = (await ApiClient.search.getGoodsSearchResult(query)).data.items ?? [];
  expect(new Set(found.map((goods) => goods.gid))).toEqual(new Set(room?.goods.map((goods) => goods.gid)));
  expect(found.length).toBeGreaterThan(0);
});

it('keeps what was said for the replay, second by second', async () => {
  const [room] = await onAir();
  const live_id = Number(room?.id);
  const since = sandbox.world.clock.now();
  sandbox.world.clock.advance(60);
  const talk = async (start: number) =>
    (await ApiClient.live.getLiveComment({ live_id, start, page: 1, pageSize: 2000 })).data.items;
  const said = await talk(since);
  expect(said.length).toBeGreaterThan(5);

  await expect(ApiClient.live.getLiveReplayInfo({ live_id, format: 'm3u8' })).rejects.toMatchObject({ code: 90000 });
  steerLive(sandbox.world, { room: live_id, status: 6 });
  expect((await onAir()).some(({ id }) => id === live_id)).toBe(false);
  const replay = (await ApiClient.live.getLiveReplayInfo({ live_id, format: 'm3u8' })).data;
  const kept = await talk(replay.playback_start);
  expect(kept).toEqual(expect.arrayContaining(said));
  expect(kept.every(({ created }) => created <= replay.playback_end)).toBe(true);
  const playlist = await (await fetch(replay.playback_url)).text();
  const seconds = playlist.match(/#EXTINF:2/g)?.length ?? 0;
  expect(seconds * 2).toBe(replay.playback_end - replay.playback_start);
});

it('counts likes and views', async () => {
  signInAs(sandbox, 'buyer-full');
  const room = (await replays()).items[0];
  const live_id = Number(room?.id);
  for (const _again of [1, 2]) await ApiClient.live.postLiveGood({ live_id });
  await ApiClient.live.postReplay({ live_id });
  expect((await ApiClient.live.getLiveDetail({ id: live_id })).data).toMatchObject({
    is_good: 1,
    good_num: Number(room?.good_num) + 1,
    playback_view_num: Number(room?.playback_view_num) + 1,
  });
});
