import { isShowHomeGuide, NOT_SHOW } from '../../components/guide/guidance';
import { Navigator } from '../../framework/navigation/Navigator';
import { isModalOpen } from '../../components/overlay/ModalWrapper';
import { checkUpdate } from '../../components/update/checkUpdate';
import { whenLoginClosed } from '../../utils/user/openLogin';
import { checkAnnouncement } from './checkAnnouncement';
import { checkAppletNotice } from './checkAppletNotice';
import { checkPromoteNoti } from './checkPromoteNoti';
import { checkTaobaoToken } from './checkTaobaoToken';
import {
  checkFactoryEntryNoti,
  checkSpotEntryNoti,
  checkTopicEntryNoti,
  checkVipShopEntryNoti,
  GIVE_UP,
} from './measuredTips';
import { checkMoreEntryNoti } from './placedTips';

/** Tips point at places of the Home tab, and offers can wait: whoever has gone on gets them at another start. */
const isHomeInSight = (): boolean =>
  Navigator.getNavigationState().routes?.length === 1 &&
  !Navigator.currentTabState &&
  !isModalOpen() &&
  Navigator.checkTransition() === true;

/** On a bad network the first answer finds people at work: then tips and offers wait for another start, too. */
const LONGEST_START = 5000;

/** Enough to measure a place that is there. */
const MOMENT = 200;

/**
 * All of them, one after the other. Not every site has every entry, but those of a site come together: waiting for a
 * missing one again would drop the next tip into the middle of somebody's work.
 */
const showEntryTips = async (): Promise<boolean> => {
  const checks = [
    checkVipShopEntryNoti,
    checkFactoryEntryNoti,
    checkTopicEntryNoti,
    checkSpotEntryNoti,
    checkMoreEntryNoti,
  ];
  const end = Date.now() + GIVE_UP;
  let isShown = false;
  for (const check of checks) {
    const patience: number = isShown ? MOMENT : Math.max(end - Date.now(), MOMENT);
    isShown = (isHomeInSight() && (await check(patience))) || isShown;
  }
  return isShown;
};

/**
 * What a start may show over the tabs, one after the other. The first kind that was shown ends it, so that nobody has to
 * close a pile of things before work; only the mini program's notice doesn't count.
 */
export const showStartUpPopups = async (): Promise<void> => {
  const end = Date.now() + LONGEST_START;
  try {
    if ((await checkUpdate()) !== NOT_SHOW) return;
    if (isShowHomeGuide()) {
      if (Date.now() < end && (await showEntryTips())) return;
      if (await checkTaobaoToken()) return;
      if (Date.now() < end && isHomeInSight()) await checkAppletNotice();
    }
    // Nobody is disturbed while signing in.
    await whenLoginClosed();
    if (await checkAnnouncement()) return;
    await checkPromoteNoti();
  } catch (error) {
    console.log('启动弹窗中断', error);
  }
};
