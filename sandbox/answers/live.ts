import type { LiveRoom } from '../world/live/LiveRoom';
import { findRoom, promotedRooms, replayOf, roomsOf } from '../world/live/rooms';
import { goodsPictures } from '../world/goods/goodsPictures';
import { pageOf } from '../world/paging';
import type { World } from '../world/World';
import { refuse } from '../world/refuse';
import { liveItemStatus } from '@/framework/config/enums/messages';
import { signedIn, type Answers } from './answer';
import { liveRoomRecord } from './shapes/liveRoom';

const roomOf = (world: World, id: number | string | undefined): LiveRoom =>
  findRoom(world, id) ?? refuse('直播间不存在');

/** A drawn picture with the room's title on it; slashes would end its address. */
const bannerOf = ({ id, title }: LiveRoom, above: string, size: string): string =>
  `/pictures/banners/live${id}~${above}~${title.replaceAll('/', '·').replace(' ', '~')}-${size}.jpg`;

export const live: Answers<'live'> = {
  getLiveList: (world, { site_id, show_status, ...page }, { user }) => {
    const status = Number(show_status) === liveItemStatus.onReplay ? liveItemStatus.onReplay : liveItemStatus.onLine;
    return pageOf(roomsOf(world, site_id, status), page, (room) => liveRoomRecord(world, room, user));
  },
  getNearLiveList: (world, { site_id }, { user }) =>
    roomsOf(world, site_id, liveItemStatus.onPrepare).map((room) => liveRoomRecord(world, room, user)),
  getAdList: (world, { zdid }) => ({
    items: promotedRooms(world, zdid).map((room) => ({
      live_id: room.id,
      cover: bannerOf(room, '直播预告', '694x220'),
    })),
  }),

  getLiveDetail: (world, { id }, { user }) => liveRoomRecord(world, roomOf(world, id), user),
  getLiveReplayInfo: (world, { live_id, format }) => {
    const room = roomOf(world, live_id);
    if (room.status !== liveItemStatus.onReplay) refuse('暂无回放');
    return replayOf(room, format);
  },
  getLiveDesc: (world, { id }) => {
    const { title, goods, category } = roomOf(world, id);
    const desc = goods.length
      ? `本场共${goods.length}款，${category?.name ?? ''}源头档口现场看版，一件起批。直播间下单当天拿货，支持退换。`
      : '';
    return {
      title,
      desc,
      imgs: goods
        .slice(0, 3)
        .flatMap((one) => goodsPictures(one).slice(0, 1))
        .join(';;'),
    };
  },
  /** The room shows all goods of its category; without a category its goods are listed by id. */
  getNewLiveDesc: (world, { live_id }) => {
    const room = roomOf(world, live_id);
    return {
      id: room.id,
      gid: room.goods.map(({ gid }) => gid).join(','),
      banner_img: bannerOf(room, 'Tavo直播间', '718x334'),
      show_status: room.status,
      keyword: '',
      cate_name: '',
      cate_id: 0,
      cate_pid: room.category?.id ?? 0,
      categoryVisible: room.category !== undefined,
    };
  },

  getLiveComment: (world, { live_id, start = '0', ...page }) =>
    pageOf(
      roomOf(world, live_id).comments.filter(({ created }) => created >= Number(start)),
      page,
      ({ nick, text, created }) => ({ user_nick: nick, content: text, created }),
    ),
  getBannedList: (world, { live_id }) => {
    const room = roomOf(world, live_id);
    return { items: [...room.banned].map((user_id) => ({ live_id: room.id, user_id })) };
  },
  postLiveGood: (world, { live_id }, caller) => void roomOf(world, live_id).likedBy.add(signedIn(caller).id),
  postReplay: (world, { live_id }) => {
    roomOf(world, live_id).replayViews += 1;
  },
};
