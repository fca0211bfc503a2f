import { ApiClient } from '../../framework/api/ApiClient';
import type { CommonNotice } from '../../framework/api/records/notice';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { Store } from '../../framework/store/Store';
import { currentSite } from '../../utils/market/currentSite';
import { showAnnouncementModal } from './AnnouncementModal';

const readIds = (): string[] => Store.get(STATEKEYS.NOTICE_READED) || [];

const fetchNotice = async (zdid: number): Promise<Partial<CommonNotice>> => {
  const { data } = await ApiClient.common.getCommonNotice({ zdid });
  return data ?? {};
};

const isUnread = ({ id }: Partial<CommonNotice>): boolean => Boolean(id) && !readIds().includes(String(id));

/** The platform's own announcement first, once it is read the one of the site. */
const findAnnouncement = async (): Promise<Partial<CommonNotice>> => {
  const common = await fetchNotice(0);
  return isUnread(common) ? common : fetchNotice(currentSite());
};

/** Shows an announcement that wasn't read yet. True when it was shown and has closed. */
export const showAnnouncement = async (notice: Partial<CommonNotice>): Promise<boolean> => {
  if (!isUnread(notice)) return false;
  // Before it shows: it comes once even if the app ends under it.
  Store.update(STATEKEYS.NOTICE_READED, [...readIds(), String(notice.id)]);
  await showAnnouncementModal(notice);
  return true;
};

/** `mayShow` is called only when there is something to show. */
export const checkAnnouncement = async (mayShow = async () => true): Promise<boolean> => {
  const notice = await findAnnouncement().catch(() => ({}));
  return isUnread(notice) && (await mayShow()) && showAnnouncement(notice);
};
