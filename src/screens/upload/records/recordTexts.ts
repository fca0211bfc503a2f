import dayjs from 'dayjs';
import type { UploadRecord } from '../../../framework/api/records/shareLog';
import { format } from '../../../utils/date/format';

const OFF_SHELF = -1;

export const isOffShelf = ({ item_status }: UploadRecord): boolean => item_status === OFF_SHELF;

/** When the goods went off the shelf, else when it was uploaded: of the last 24 hours the time, else the day. */
export const timeOf = (record: UploadRecord): string => {
  const { item_delist_time, shareTime } = record;
  if (isOffShelf(record)) return item_delist_time ? `于 ${format(item_delist_time, 'yyyy-MM-dd')} 下架` : '';
  if (!shareTime) return '';
  const time = dayjs.unix(shareTime);
  return dayjs().diff(time, 'hour') < 24 ? time.format('HH:mm') : `于 ${time.format('YYYY-MM-DD')} 上传`;
};

export const accountOf = ({ itemUserNick, userName }: UploadRecord): string => itemUserNick || userName || '游客';
