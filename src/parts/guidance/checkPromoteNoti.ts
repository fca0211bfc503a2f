import { ApiClient } from '@/framework/api/ApiClient';
import type { PromoteNotice } from '@/framework/api/records/notice';
import { childKey } from '@/framework/store/stateKey';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { onAdPress } from '@/utils/advert/onAdPress';
import { isDue, PromoteNoticeTarget } from './promoteNotice';
import { showPromoteModal } from './PromoteModal';
import { chinaNow } from '@/framework/date/ChinaTime';

const openLink = ({ url, title, id, siteID }: PromoteNotice): void =>
  onAdPress({
    id: Number(id),
    target_type: 10,
    link: url,
    title,
    site_id: siteID,
    goods_id: 0,
    shop_id: 0,
    resource_url: '',
    keywords: '',
    status: 1,
    spm: '',
  });

/** Shows the site's campaign, as often as its cycle allows. True when there was one. */
export const checkPromoteNoti = async (mayShow = async () => true): Promise<boolean> => {
  try {
    const zdid = Store.get(STATEKEYS.SITE_CURRENT_SITE)?.zdid ?? 0;
    const params = { siteID: zdid, target: PromoteNoticeTarget.app };
    const { data } = await ApiClient.promote.getPromoteNotice(params);
    const notice = (data ?? {}) as Partial<PromoteNotice>;
    const last = Store.get(STATEKEYS.NOTICE_PROMOTE) || undefined;
    const hasStall = Boolean(Store.get(childKey(STATEKEYS.USER_INFO, 'is_shop_role')));
    if (!isDue(notice, { now: chinaNow().toDate(), hasStall, last }) || !(await mayShow())) return false;

    const campaign = notice as PromoteNotice;
    if ((await showPromoteModal(campaign)) && campaign.url) openLink(campaign);
    Store.update(STATEKEYS.NOTICE_PROMOTE, { id: campaign.id, time: chinaNow().toDate(), cycle: campaign.cycleTime });
    return true;
  } catch {
    return false;
  }
};
