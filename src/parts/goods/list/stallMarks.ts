import type { GoodsRow } from '@/framework/api/records/goods';
import { updatePostageDiscountInfo, type StallMarks } from '@/utils/item/updatePostageDiscountInfo';

/** The badges of the rows' stalls, by the row's key. Never fails. */
export const fetchStallMarks = async (
  zdid: number,
  rows: readonly GoodsRow[],
): Promise<ReadonlyMap<string, StallMarks>> => {
  const copies: (GoodsRow & { is_store_stop?: boolean })[] = rows.map((row) => ({ ...row }));
  await updatePostageDiscountInfo(zdid, copies);
  return new Map(
    copies.map(({ gid_unique, isPostageDiscount, is_store_stop }) => [
      gid_unique,
      { isPostageDiscount, is_store_stop },
    ]),
  );
};

/** Replaces only the rows that have a badge, so that no other card renders again, and without any not even the list. */
export const withStallMarks = (
  rows: readonly GoodsRow[],
  marks: ReadonlyMap<string, StallMarks>,
): readonly GoodsRow[] => {
  const isMarked = ({ gid_unique }: GoodsRow): boolean => {
    const mark = marks.get(gid_unique);
    return Boolean(mark?.isPostageDiscount || mark?.is_store_stop);
  };
  if (!rows.some(isMarked)) return rows;
  return rows.map((row) => (isMarked(row) ? ({ ...row, ...marks.get(row.gid_unique) } as GoodsRow) : row));
};
