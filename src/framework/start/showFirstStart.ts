import { APP_GUIDANCE, showGuidance } from '../../components/guide/guidance';
import { LauncherGuide } from '../../components/guide/LauncherGuide';
import { splash } from '../../platform/splash';
import { showPrivacyNotice } from './privacy/PrivacyNotice';

/** What a new user sees: the guide, whose end opens the app, and the privacy notice above it. */
export const showFirstStart = async (open: () => void): Promise<void> => {
  showGuidance(APP_GUIDANCE.LAUNCHER, open);
  LauncherGuide.getInstance()?.startPlay();
  splash.hide();
  await showPrivacyNotice();
};
