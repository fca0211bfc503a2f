import { isShowHomeGuide, NOT_SHOW } from '@/components/guide/guidance';
import { checkUpdate } from '@/components/update/checkUpdate';
import { monotonicNow } from '@/platform/monotonicClock';
import { whenLoginClosed } from '@/utils/user/openLogin';
import { checkAnnouncement } from './checkAnnouncement';
import { checkAppletNotice } from './checkAppletNotice';
import { checkPromoteNoti } from './checkPromoteNoti';
import { checkTaobaoToken } from './checkTaobaoToken';
import { isHomeInSight } from './isHomeInSight';
import { entryTips } from './measuredTips';
import { checkMoreEntryNoti } from './placedTips';
import { waitForIdle } from './waitForIdle';

/** Milliseconds. After a slower start people are already using the app: tips and offers then wait for another start. */
const LONGEST_START = 5000;

/** Milliseconds, enough to measure a target that is already laid out. */
const MOMENT = 500;

/** Shows the tips for all channels of the site, one after the other. */
const showEntryTips = async (): Promise<boolean> => {
  let isShown = false;
  for (const check of [...(await entryTips()), checkMoreEntryNoti]) {
    isShown = (isHomeInSight() && (await check(MOMENT))) || isShown;
  }
  return isShown;
};

/**
 * Shows the popups of a start one after the other. It stops after the first kind that was shown, so that nobody has to
 * close several before work; only the mini program's notice doesn't count.
 */
export const showStartUpPopups = async (): Promise<void> => {
  const end = monotonicNow() + LONGEST_START;
  try {
    if ((await checkUpdate()) !== NOT_SHOW) return;
    if (isShowHomeGuide()) {
      if (monotonicNow() < end && (await showEntryTips())) return;
      if (await checkTaobaoToken()) return;
      if (monotonicNow() < end && isHomeInSight()) await checkAppletNotice();
    }
    // Popups don't interrupt a login.
    await whenLoginClosed();
    if (await checkAnnouncement(waitForIdle)) return;
    await checkPromoteNoti(waitForIdle);
  } catch (error) {
    console.log('启动弹窗中断', error);
  }
};
