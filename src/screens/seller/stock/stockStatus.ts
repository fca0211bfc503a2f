import type { StockStatus } from '@/framework/api/records/stock';

/** The status of goods that a stall prepares for dropship orders. `delist` is only an action. */
export const STOCK_STATUS = { wait: 2, ready: 6, taken: 4, outOfStock: 10, refund: 8, delist: -1 } as const;

export const stockStatusMap = {
  [STOCK_STATUS.wait]: '待备货',
  [STOCK_STATUS.ready]: '已备货',
  [STOCK_STATUS.taken]: '已出货',
  [STOCK_STATUS.outOfStock]: '暂时缺货',
  [STOCK_STATUS.refund]: '客户取消',
  [STOCK_STATUS.delist]: '下架',
} as const;

export const stockTabs: readonly StockStatus[] = [
  STOCK_STATUS.wait,
  STOCK_STATUS.ready,
  STOCK_STATUS.taken,
  STOCK_STATUS.outOfStock,
  STOCK_STATUS.refund,
];

/** What an owner can report about the selected pieces. */
export type StockAction = typeof STOCK_STATUS.ready | typeof STOCK_STATUS.outOfStock | typeof STOCK_STATUS.delist;
