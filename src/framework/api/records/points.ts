/* Times are in Unix seconds. */

/** The points of a stall. What it has gathered makes its level; what it can spend is less. */
export interface PointsInfo {
  id: number;
  shopID: number;
  level: number;
  accumulatedPoints: number;
  currentPoints: number;
}

export interface PointsLevel {
  level: number;
  /** The gathered points from which on it is reached. */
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

/** How a bought slot gets its advert: 0 from the stall, 1 from the platform's staff. */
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
  /** How many are left. */
  currentCount: number;
  status: AdStatus;
  operationType: AdOperationType;
}

/** A slot that the stall has bought. */
export interface AdBuyRecord {
  id: number;
  adAliasName: string;
  /** Empty until there are goods. */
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
  /** How many are left. */
  currentCount: number;
  /** 1 on, 0 off, -1 deleted. */
  status: 1 | 0 | -1;
}

/** A change of a stall's points, with what was bought for them. */
export interface PointsLogEntry {
  log: {
    id: number;
    /** 1 spent, 2 monthly gift, 3 new level, 4 advert slot, 5 share, 6 first points, 7 sign-in, 9 gift. */
    type: 1 | 2 | 3 | 4 | 5 | 6 | 7 | 9;
    changeCurrentPoints: number;
    changeGivePoints: number;
    /** The code that the gift is handed out for. */
    exchangeRecordID: number;
    createTime: number;
  };
  buyAD?: { coverUrl: string; adAliasName: string };
  advertName?: string;
  buyRecord?: { buyDay: number };
  exchangeRecord?: { coverUrl: string; name: string; count: number };
}
