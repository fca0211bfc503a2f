import { isShowHomeGuide, NOT_SHOW } from '../../components/guide/guidance';
import { Navigator } from '../../framework/navigation/Navigator';
import { checkUpdate } from '../../components/update/checkUpdate';
import { checkAnnouncement } from './checkAnnouncement';
import { checkAppletNotice } from './checkAppletNotice';
import { checkPromoteNoti } from './checkPromoteNoti';
import { checkTaobaoToken } from './checkTaobaoToken';
import { checkFactoryEntryNoti, checkSpotEntryNoti, checkTopicEntryNoti, checkVipShopEntryNoti } from './measuredTips';
import { checkMoreEntryNoti } from './placedTips';

/** The tips point at places of the Home tab: whoever has gone on meanwhile gets them at another start. */
const isHomeInSight = (): boolean =>
  Navigator.getNavigationState().routes?.length === 1 &&
  !Navigator.currentTabState &&
  Navigator.checkTransition() === true;

/** All of them, one after the other. */
const showEntryTips = async (): Promise<boolean> => {
  const checks = [
    checkVipShopEntryNoti,
    checkFactoryEntryNoti,
    checkTopicEntryNoti,
    checkSpotEntryNoti,
    checkMoreEntryNoti,
  ];
  let isShown = false;
  for (const check of checks) isShown = (isHomeInSight() && (await check())) || isShown;
  return isShown;
};

/**
 * What a start may show over the tabs, one after the other. The first kind that was shown ends it, so that nobody has to
 * close a pile of things before work; only the mini program's notice doesn't count.
 */
export const showStartUpPopups = async (): Promise<void> => {
  try {
    if ((await checkUpdate()) !== NOT_SHOW) return;
    if (isShowHomeGuide()) {
      if (await showEntryTips()) return;
      if (await checkTaobaoToken()) return;
      await checkAppletNotice();
    }
    if (await checkAnnouncement()) return;
    await checkPromoteNoti();
  } catch (error) {
    console.log('启动弹窗中断', error);
  }
};
