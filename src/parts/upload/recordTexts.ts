import type { ShopShareRecord, UploadRecord } from '@/framework/api/records/shareLog';
import { chinaNow, chinaTime } from '@/framework/date/ChinaTime';
import { format } from '@/utils/date/format';

/** A stall's own log doesn't contain whether the goods are on the shelf. */
export type UploadedGoods = ShopShareRecord & Partial<Pick<UploadRecord, 'item_status' | 'item_delist_time'>>;

const OFF_SHELF = -1;
const A_DAY = 86_400;

export const isOffShelf = ({ item_status }: UploadedGoods): boolean => item_status === OFF_SHELF;

/**
 * When the goods went off the shelf, or else when it was uploaded: the time within the last 24 hours, otherwise the
 * date.
 */
export const timeOf = (record: UploadedGoods): string => {
  const { item_delist_time, shareTime } = record;
  if (isOffShelf(record)) return item_delist_time ? `于 ${format(item_delist_time, 'yyyy-MM-dd')} 下架` : '';
  if (!shareTime) return '';
  const time = chinaTime(shareTime);
  return time.unix > chinaNow().unix - A_DAY ? time.format('hh:mm') : `于 ${time.format('yyyy-MM-dd')} 上传`;
};

export const accountOf = ({ itemUserNick, userName }: UploadedGoods): string => itemUserNick || userName || '游客';
