import { orEmpty, type Lists } from '../lists/Lists';
import type { PageQuery } from './paging';

/**
 * How far a stall has prepared ordered goods: 2 to prepare, 6 prepared, 4 handed over, 10 out of stock, 8 cancelled.
 */
export type StockStatus = 2 | 6 | 4 | 10 | 8;

export interface StockQuery extends PageQuery {
  shopID: number;
  status: StockStatus;
  itemNo?: string;
}

/** Unix seconds. */
export interface StockCanceledQuery extends StockQuery {
  cancelTimeGte?: number;
  cancelTimeLte?: number;
}

/** One colour and size; counts are pieces. */
export interface StockSku {
  id: string;
  color: string;
  size: string;
  count: number;
  preparedCount: number;
}

/** A goods to prepare for the dropship teams. */
export interface StockRecord {
  id: string;
  goodsID: number;
  goodsName: string;
  itemNo: string;
  img: string;
  /** The day as the number yyyymmdd; 0: not handed over yet. */
  takeTimeInt: number;
  details: StockSku[];
}

export const stockRecord: Lists<StockRecord> = { details: orEmpty() };

/** A cancelled order, with the goods that need not be prepared. Times are in Unix seconds. */
export interface StockCancelRecord {
  id: string;
  shopID: number;
  buyerName: string;
  canceledTime: number;
  updatedTime: number;
  details: (StockSku & { gid: number; goodsName: string; itemNo: string; img: string })[];
}

export const stockCancelRecord: Lists<StockCancelRecord> = { details: orEmpty() };

export interface StockBatch {
  shopID: number;
  preparedSKUs: { id: string; count: number }[];
}
