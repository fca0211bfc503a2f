import { ApiClient } from '@/framework/api/ApiClient';
import type { Piece } from '@/framework/api/records/order';
import { APPLY_STATUS, GOOD_TYPE_ALIAS } from '../orderStatus';

interface RemarkOptions {
  packID: string;
  page: number;
  pageSize: number;
  remarkPrefix?: string;
  showBox?: boolean;
  showGift?: boolean;
  /** The largest number of characters; 0 for no limit. */
  limit?: number;
}

const nameOf = ({ goodsTypeAlias, sku, snapshotName }: Piece): string =>
  goodsTypeAlias === GOOD_TYPE_ALIAS.good ? sku : snapshotName;

/** The contents of a package as printed on its waybill, and the number of pieces. */
export const getPrintRemark = async (options: RemarkOptions): Promise<{ remark: string; total: number }> => {
  const { packID, page, pageSize, remarkPrefix = '', showBox = true, showGift = true, limit = 0 } = options;
  if (!packID) return { remark: '', total: 0 };
  const { data } = await ApiClient.warehouse.getPackageDetails({ packageID: packID, page, pageSize });
  const shown: Record<string, boolean> = {
    [GOOD_TYPE_ALIAS.good]: true,
    [GOOD_TYPE_ALIAS.wrapper]: showBox,
    [GOOD_TYPE_ALIAS.gift]: showGift,
  };
  const pieces = data.items.filter(
    ({ applyStatus, goodsTypeAlias }) => applyStatus === APPLY_STATUS.none && shown[goodsTypeAlias],
  );
  const groups = new Map<string, { name: string; count: number }>();
  for (const piece of pieces) {
    const sku = String(piece.sku);
    groups.set(sku, { name: nameOf(piece), count: (groups.get(sku)?.count ?? 0) + 1 });
  }
  const contents = [...groups.values()].map(({ name, count }) => `${name}*${count}`).join('； ');
  const remark = [remarkPrefix, `总计${pieces.length}件：${contents}`].filter(Boolean).join(' ');
  return { remark: limit > 0 ? remark.slice(0, limit) : remark, total: pieces.length };
};
