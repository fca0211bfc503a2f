import { APP_GUIDANCE, showGuidance } from '../../components/guide/guidance';
import { LauncherGuide } from '../../components/guide/LauncherGuide';
import { splash } from '../../platform/splash';
import { showPrivacyNotice } from './privacy/PrivacyNotice';

/** Shows the guide to new users, which opens the app at its end, and above it the privacy notice. */
export const showFirstStart = async (open: () => void): Promise<void> => {
  showGuidance(APP_GUIDANCE.LAUNCHER, open);
  LauncherGuide.getInstance()?.startPlay();
  splash.hide();
  await showPrivacyNotice();
};
