import { isModalOpen } from '@/components/overlay/ModalWrapper';
import { Navigator } from '@/framework/navigation/Navigator';

/** Tips and offers are shown only while the Home tab is visible; otherwise they wait for the next start. */
export const isHomeInSight = (): boolean =>
  Navigator.getNavigationState().routes?.length === 1 &&
  !Navigator.currentTabState &&
  !isModalOpen() &&
  Navigator.checkTransition() === true;
