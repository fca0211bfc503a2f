import { Navigator } from '@/framework/navigation/Navigator';
import { whenIdle } from '@/platform/idle';

/** Maximum wait, so that an endless animation doesn't block the work for ever. */
const LONGEST_WAIT = 500;

/** Waits until no screen transition is running and the app has nothing urgent to do. */
export const afterInteractions = async (): Promise<void> => {
  await Navigator.checkTransition();
  await whenIdle(LONGEST_WAIT);
};
