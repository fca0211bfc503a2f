import type { NavigationScreenProps } from '../../components/base/SafeStateScreen';
import { Navigator } from '../../framework/navigation/Navigator';

/** At the word of a page, which says it once, even while its screen still slides in. */
export const closeBrowser = async (navigation: NavigationScreenProps['navigation']): Promise<void> => {
  if (Navigator.blocked) await Navigator.checkTransition();
  if (navigation?.isFocused() !== false) Navigator.back();
};
