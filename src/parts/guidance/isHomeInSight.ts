import { isModalOpen } from '../../components/overlay/ModalWrapper';
import { Navigator } from '../../framework/navigation/Navigator';

/** Tips point at places of the Home tab, and offers can wait: whoever has gone on gets them at another start. */
export const isHomeInSight = (): boolean =>
  Navigator.getNavigationState().routes?.length === 1 &&
  !Navigator.currentTabState &&
  !isModalOpen() &&
  Navigator.checkTransition() === true;
