/* Times are in Unix seconds. */

/** The points of a stall. All points ever gathered decide its level; fewer may be left to spend. */
export interface PointsInfo {
  id: number;
  shopID: number;
  level: number;
  accumulatedPoints: number;
  currentPoints: number;
}

export interface PointsLevel {
  level: number;
  /** The number of gathered points at which the level is reached. */
  upgradePoints: number;
}

export interface DailyTask {
  count: number;
  max: number;
  everyPoints: number;
}

export interface TodayTasks {
  sign: DailyTask;
  shareShop: DailyTask;
  shareGoods: DailyTask;
}

/** 0 off, 1 on, 2 waits for goods. */
export type AdStatus = 0 | 1 | 2;

/** Who supplies the advert for a bought slot: 0 the stall, 1 the platform's staff. */
export type AdOperationType = 0 | 1;

/** An advert slot to buy. Prices are points per day. */
export interface PointsAdvert {
  id: number;
  adAliasName: string;
  coverUrl: string;
  previewUrl: string;
  realPoints: number;
  originalPoints: number;
  minBuyDay: number;
  maxBuyDay: number;
  /** The number that is left. */
  currentCount: number;
  status: AdStatus;
  operationType: AdOperationType;
}

/** A slot that the stall has bought. */
export interface AdBuyRecord {
  id: number;
  adAliasName: string;
  /** Empty until the stall has chosen goods. */
  adImageAddress: string;
  itemNo: string;
  itemTitle: string;
  status: AdStatus;
  startTime: number;
  expireTime: number;
}

/** A gift for points; prices are per piece. */
export interface ExchangeGood {
  id: number;
  name: string;
  coverUrl: string;
  previewUrl: string;
  realPoints: number;
  originalPrice: number;
  maxExchangeCount: number;
  /** The number that is left. */
  currentCount: number;
  /** 1 on, 0 off, -1 deleted. */
  status: 1 | 0 | -1;
}

/** A change of a stall's points, with what they were spent on. */
export interface PointsLogEntry {
  log: {
    id: number;
    /** 1 spent, 2 monthly gift, 3 new level, 4 advert slot, 5 share, 6 first points, 7 sign-in, 9 gift. */
    type: 1 | 2 | 3 | 4 | 5 | 6 | 7 | 9;
    changeCurrentPoints: number;
    changeGivePoints: number;
    /** The code with which the gift is collected. */
    exchangeRecordID: number;
    createTime: number;
  };
  buyAD?: { coverUrl: string; adAliasName: string };
  advertName?: string;
  buyRecord?: { buyDay: number };
  exchangeRecord?: { coverUrl: string; name: string; count: number };
}
