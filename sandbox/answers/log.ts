import type { ShareLogListRequest, UploadRecord } from '@/framework/api/records/shareLog';
import { dayNumber, timeText } from '../world/Clock';
import { findGoods, type Goods } from '../world/goods/goods';
import { goodsPicture } from '../world/goods/goodsPictures';
import { pageOf } from '../world/paging';
import { recordShared, shareLogs, type ShareLog } from '../world/shareLogs';
import type { World } from '../world/World';
import { signedIn, type Answers, type Caller } from './answer';
import { stallTakings } from './stalls/stallFigures';

interface Upload {
  log: ShareLog;
  goods: Goods;
}

const uploads = (world: World, caller: Caller, asked: ShareLogListRequest): Upload[] => {
  const { id } = signedIn(caller);
  return shareLogs(world)
    .filter(
      ({ userId, channel, time }) =>
        userId === id &&
        (!asked.channels?.length || asked.channels.includes(channel)) &&
        dayNumber(time) >= asked.startTime &&
        dayNumber(time) <= asked.endTime,
    )
    .flatMap((log) => {
      const goods = findGoods(world, log.gid);
      return goods ? [{ log, goods }] : [];
    })
    .filter(
      ({ goods }) => (!asked.siteID || goods.stall.zdid === asked.siteID) && goods.itemNo.includes(asked.itemNo ?? ''),
    );
};

const uploadRecord =
  (userName: string) =>
  ({ log, goods }: Upload): UploadRecord => ({
    id: log.id,
    goodsID: goods.gid,
    itemPic: goodsPicture(goods),
    itemNo: goods.itemNo,
    channel: log.channel,
    shareTime: log.time,
    item_status: goods.isOnSale ? 1 : -1,
    item_delist_time: goods.delisted ? timeText(goods.delisted) : '',
    itemUserNick: log.shop ?? '',
    userName,
  });

const uploadList = (isMeant: (goods: Goods) => boolean) => (world: World, asked: ShareLogListRequest, caller: Caller) =>
  pageOf(
    uploads(world, caller, asked).filter(({ goods }) => isMeant(goods)),
    asked,
    uploadRecord(signedIn(caller).nick),
  );

export const log: Answers<'log'> = {
  ...stallTakings,

  push: (_world, { message }) => {
    console.error('[app]', message);
  },
  addGoodsSharelog: (world, { goodsID = 0, channel, type }, { user }) => {
    if (user) recordShared(world, user, { gid: goodsID, channel, type });
  },
  getUserShareLog: uploadList(() => true),
  getUserShareLogOnsale: uploadList(({ isOnSale }) => isOnSale),
  getUserShareLogTakedown: uploadList(({ isOnSale }) => !isOnSale),
};
