import { onEventWithMap } from '@/framework/analytics/Analytics';
import { childKey } from '@/framework/store/stateKey';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';

/** Counts a press in the home navigation. */
export const UEventClickNav = async (name: string, attributes: { site: string }): Promise<void> => {
  try {
    await Promise.resolve(onEventWithMap(name, attributes));
    console.log(name);
  } catch (error) {
    console.log('统计事件发送失败', name, error);
  }
};

/** What each of these events carries. */
export const siteAttribute = (): { site: string } => ({
  site: Store.get(childKey(STATEKEYS.SITE_CURRENT_SITE, 'zd_name')) ?? '',
});
