import { ApiClient } from '@/framework/api/ApiClient';
import type { CommonNotice } from '@/framework/api/records/notice';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { currentSite } from '@/utils/market/currentSite';
import { showAnnouncementModal } from './AnnouncementModal';

const readIds = (): string[] => Store.get(STATEKEYS.NOTICE_READED) || [];

const fetchNotice = async (zdid: number): Promise<Partial<CommonNotice>> => {
  const { data } = await ApiClient.common.getCommonNotice({ zdid });
  return data ?? {};
};

const isUnread = ({ id }: Partial<CommonNotice>): boolean => Boolean(id) && !readIds().includes(String(id));

/** The platform's own announcement, or the site's once that has been read. */
const findAnnouncement = async (): Promise<Partial<CommonNotice>> => {
  const common = await fetchNotice(0);
  return isUnread(common) ? common : fetchNotice(currentSite());
};

/** Shows an announcement that hasn't been read. True when it was shown and has closed. */
export const showAnnouncement = async (notice: Partial<CommonNotice>): Promise<boolean> => {
  if (!isUnread(notice)) return false;
  // Saved before the dialog opens, so that it is shown only once even if the app is closed meanwhile.
  Store.update(STATEKEYS.NOTICE_READED, [...readIds(), String(notice.id)]);
  await showAnnouncementModal(notice);
  return true;
};

/** `mayShow` is called only if there is an announcement to show. */
export const checkAnnouncement = async (mayShow = async () => true): Promise<boolean> => {
  const notice = await findAnnouncement().catch(() => ({}));
  return isUnread(notice) && (await mayShow()) && showAnnouncement(notice);
};
