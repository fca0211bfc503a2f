import type { LiveRoom as LiveRoomRecord } from '@/framework/api/records/live';
import type { Account } from '../../world/accounts';
import type { LiveRoom } from '../../world/live/LiveRoom';
import { crowdOf } from '../../world/live/watchers';
import type { World } from '../../world/World';
import { flag } from './flag';
import { goodsRow } from './goods';

/** Players of other kinds take the first two addresses; the app plays the third. */
const addressesOf = ({ id }: LiveRoom): string =>
  [`rtmp://live.invalid/${id}`, `/videos/live/${id}/live.flv`, `/videos/live/${id}/live.m3u8`].join(';;');

export const liveRoomRecord = (world: World, room: LiveRoom, user: Account | undefined): LiveRoomRecord => {
  const goods = room.goods.map((one) => goodsRow(one, `live.${room.id}`));
  return {
    id: room.id,
    title: room.title,
    img: room.cover,
    show_status: room.status,
    pull_url: addressesOf(room),
    online_num: crowdOf(world, room),
    good_num: room.likedBefore + room.likedBy.size,
    is_good: flag(user !== undefined && room.likedBy.has(user.id)),
    model_list: room.models,
    goods,
    goods_list: goods,
    begin_show: room.begun,
    predict_begin_show: room.planned,
    playback_view_num: room.replayViews,
  };
};
