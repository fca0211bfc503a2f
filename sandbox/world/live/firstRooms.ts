/*
 * Builds the live rooms that a site starts with: some on air, some planned and some as recordings.
 * `firstRooms` decides how many of each there are and numbers them, and `roomAt` fills in one room
 * from its number and status. Comments and actions start empty, with `nextStep` at 0, and are
 * added later by `playOn`.
 */
import { liveItemStatus } from '@/framework/config/enums/messages';
import { accountOfScenario } from '../accounts';
import { goodsPicture } from '../goods/goodsPictures';
import { searchGoods } from '../goods/searchGoods';
import { findSite, YOUNG_SITE } from '../sites';
import { tradesOf } from '../stalls/specialities';
import type { World } from '../World';
import type { LiveRoom } from './LiveRoom';
import { recordedSeconds, Stream } from './stream';

const HOUR = 3600;
const DAY = 24 * HOUR;

interface Counts {
  onAir: number;
  planned: number;
  replays: number;
}

const most: Counts = { onAir: 2, planned: 3, replays: 25 };
const some: Counts = { onAir: 1, planned: 1, replays: 6 };
const few: Counts = { onAir: 0, planned: 0, replays: 2 };
/**
 * Site 42 gets 2 + 3 + 25 = 30 rooms, the three listed sites 8 and other sites 2.
 */
const countsOf = (zdid: number): Counts => (zdid === 42 ? most : [43, 48, 52].includes(zdid) ? some : few);

const openings = ['工厂清仓', '新款首发', '现场看版', '一件起批', '源头直供', '限时特惠', '上身试穿'];
const names = ['小溪', '阿珊', 'Mia', '欣欣', '可可'];

const roomAt = (world: World, zdid: number, place: number, status: LiveRoom['status'], ownPlace: number): LiveRoom => {
  // For site 42 the ids run from 4201 to 4230. `roomBy` divides an id by 100 to get back to the
  // site, so a site must have fewer than 100 rooms.
  const id = zdid * 100 + place + 1;
  const throws = world.dice.row('live', id);
  const trades = [...new Set(tradesOf(zdid))];
  // The rooms take turns through the site's trades. With no trades the index is `NaN` and `top` is
  // undefined, so the room has no category and the search isn't narrowed.
  const top = trades[place % trades.length];
  const category = top && { id: top.id, name: top.name };
  const found = searchGoods(world, { siteId: zdid, newCateIds: top ? [String(top.id)] : undefined });
  // One room has nothing to sell yet.
  const goods = ownPlace === 2 && status === liveItemStatus.onPrepare ? [] : throws.some(found, throws.between(3, 28));
  const now = world.clock.now();
  // A full hour, at least one and less than two hours ahead: at 10:20 it is 12:00.
  const soon = Math.ceil((now + HOUR) / HOUR) * HOUR;
  // Planned rooms follow at intervals of a day from `soon`. The others go back from a day before
  // it, so the first recording began at least 22 hours ago.
  const planned = status === liveItemStatus.onPrepare ? soon + ownPlace * DAY : soon - (ownPlace + 1) * DAY;
  const isOnAir = status === liveItemStatus.onLine;
  // Planned rooms keep 0, which also leaves them without earlier likes.
  const begun = isOnAir ? now - 40 * 60 : status === liveItemStatus.onReplay ? planned : 0;
  return {
    id,
    zdid,
    title: `${goods[0]?.category.name ?? category?.name ?? ''}专场 ${throws.pick(openings)}`,
    cover: goods[0] ? goodsPicture(goods[0], undefined, 2) : `/pictures/banners/live${id}-720x720.jpg`,
    goods,
    category,
    models: throws
      .some(names, throws.between(0, 3))
      .map((name) => ({ name, height: throws.between(158, 175), weight: throws.between(44, 56) })),
    status,
    planned,
    begun,
    ended: status === liveItemStatus.onReplay ? begun + recordedSeconds(throws.between(60, 600)) : 0,
    crowd: isOnAir ? ([12345, 860][ownPlace] ?? 0) : 0,
    likedBefore: begun ? throws.between(20, 9000) : 0,
    likedBy: new Set(),
    replayViews: status === liveItemStatus.onReplay ? throws.between(300, 26000) : 0,
    isPromoted: place > 0 && place < 4,
    banned: new Set(),
    comments: [],
    actions: [],
    nextStep: 0,
    stream: new Stream(),
  };
};

/** A site's rooms as the world begins. In the first one of the largest site somebody may no longer write. */
export const firstRooms = (world: World, zdid: number): LiveRoom[] => {
  if (!findSite(zdid) || zdid === YOUNG_SITE) return [];
  const { onAir, planned, replays } = countsOf(zdid);
  // Rooms on air come first. The position in this list becomes `place`, which sets the id and the
  // promotion, while `ownPlace` counts within one status. On site 42 the promoted places 1 to 3
  // are the second room on air and the first two planned ones.
  const kinds = [
    ...Array.from({ length: onAir }, (_, index) => [liveItemStatus.onLine, index] as const),
    ...Array.from({ length: planned }, (_, index) => [liveItemStatus.onPrepare, index] as const),
    ...Array.from({ length: replays }, (_, index) => [liveItemStatus.onReplay, index] as const),
  ];
  const rooms = kinds.map(([status, ownPlace], index) => roomAt(world, zdid, index, status, ownPlace));
  const banned = accountOfScenario(world, 'buyer-long');
  if (banned && zdid === 42) rooms[0]?.banned.add(banned.id);
  return rooms;
};
