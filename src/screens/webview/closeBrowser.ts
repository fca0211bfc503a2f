import { Navigator } from '../../framework/navigation/Navigator';
import type { Page } from '../../framework/navigation/Page';

/** Closes the browser when its page asks for it, which it does only once, perhaps during the transition. */
export const closeBrowser = async (browser: Page): Promise<void> => {
  if (Navigator.blocked) await Navigator.checkTransition();
  browser.back();
};
