import type { NavigationScreenProps } from '../../components/base/SafeStateScreen';
import { Navigator } from '../../framework/navigation/Navigator';

/** Closes the browser when its page asks for it, which it does only once, perhaps during the transition. */
export const closeBrowser = async (navigation: NavigationScreenProps['navigation']): Promise<void> => {
  if (Navigator.blocked) await Navigator.checkTransition();
  if (navigation?.isFocused() !== false) Navigator.back();
};
