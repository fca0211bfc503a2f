import { Navigator } from '../../../framework/navigation/Navigator';
import { currentPage } from '../../../framework/navigation/Page';
import { pageCtrl } from '../../../utils/home/pageCtrl';
import { ensureLogin } from '../../../utils/user/ensureLogin';
import { HomeTabs } from '../homeTabs';
import { UEventClickNav } from '../UEventClickNav';
import type { ChannelMenuEntry } from './channelMenu';

/** Opens a channel and counts the press. Does nothing more if the user closes the login screen. */
export const openChannel = async (entry: ChannelMenuEntry, site: string): Promise<void> => {
  const { move, needsLogin, event } = entry;
  const page = currentPage();
  if (needsLogin) {
    await Navigator.checkTransition();
    if (!(await ensureLogin())) return;
    await Navigator.checkTransition();
    if (!page.isInSight()) return;
  }
  if (move) page.to(...move);
  else pageCtrl.changeTab(HomeTabs.NEW_GOOD);
  await Navigator.checkTransition();
  await UEventClickNav(event, { site });
};
