import { isShowHomeGuide, NOT_SHOW } from '../../components/guide/guidance';
import { checkUpdate } from '../../components/update/checkUpdate';
import { monotonicNow } from '../../platform/monotonicClock';
import { whenLoginClosed } from '../../utils/user/openLogin';
import { checkAnnouncement } from './checkAnnouncement';
import { checkAppletNotice } from './checkAppletNotice';
import { checkPromoteNoti } from './checkPromoteNoti';
import { checkTaobaoToken } from './checkTaobaoToken';
import { isHomeInSight } from './isHomeInSight';
import { entryTips } from './measuredTips';
import { checkMoreEntryNoti } from './placedTips';
import { waitForIdle } from './waitForIdle';

/** On a bad network the first answer finds people at work: then tips and offers wait for another start, too. */
const LONGEST_START = 5000;

/** Enough to measure a place that is there. */
const MOMENT = 500;

/** All of the site's own, one after the other. */
const showEntryTips = async (): Promise<boolean> => {
  let isShown = false;
  for (const check of [...(await entryTips()), checkMoreEntryNoti]) {
    isShown = (isHomeInSight() && (await check(MOMENT))) || isShown;
  }
  return isShown;
};

/**
 * What a start may show over the tabs, one after the other. The first kind that was shown ends it, so that nobody has to
 * close a pile of things before work; only the mini program's notice doesn't count.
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
    // Nobody is disturbed while signing in.
    await whenLoginClosed();
    if (await checkAnnouncement(waitForIdle)) return;
    await checkPromoteNoti(waitForIdle);
  } catch (error) {
    console.log('启动弹窗中断', error);
  }
};
