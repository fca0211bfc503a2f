import type { Fen } from '@/framework/api/records/money';
import type { ReportedBillItem } from '@/framework/api/records/notice';
import { formatPrice } from '@/utils/common/formatPrice';
import { toYuan } from '@/utils/money/fen';

export interface ReportedBillRow {
  key: string;
  goodsNo: string;
  sku: string;
  price: Fen;
  count: number;
  amount: Fen;
}

export interface TableColumn {
  key: keyof ReportedBillRow;
  title: string;
  /** Of the table's width. */
  share: number;
  render?: (value: ReportedBillRow[keyof ReportedBillRow]) => string;
}

const money: TableColumn['render'] = (fen) => formatPrice(toYuan(fen), true);

export const columns: readonly TableColumn[] = [
  { key: 'goodsNo', title: '货号', share: 1.4 },
  { key: 'sku', title: 'SKU', share: 0.9 },
  { key: 'price', title: '单价', share: 0.95, render: money },
  { key: 'count', title: '数量', share: 0.6 },
  { key: 'amount', title: '小计', share: 1.15, render: money },
];

/** The lines of a report and their totals. */
export const toSheet = (items: readonly ReportedBillItem[]) => {
  const rows = items.map(({ goodsNo, color, size, price, count }, index): ReportedBillRow => ({
    key: String(index),
    goodsNo,
    sku: [color, size].filter(Boolean).join(' / '),
    price,
    count,
    amount: price * count,
  }));
  return {
    rows,
    totalCount: rows.reduce((sum, { count }) => sum + count, 0),
    totalAmount: rows.reduce((sum, { amount }) => sum + amount, 0),
  };
};

export type Sheet = ReturnType<typeof toSheet>;

/** So many fit a picture that a cheap phone has memory for, also if each takes several lines of text. */
const MOST_ROWS = 100;

/** The rows of each picture of the sheet. */
export const toPictures = <Row>(rows: readonly Row[]): (readonly Row[])[] => {
  const count = Math.max(1, Math.ceil(rows.length / MOST_ROWS));
  const size = Math.ceil(rows.length / count);
  return Array.from({ length: count }, (_, place) => rows.slice(place * size, (place + 1) * size));
};
