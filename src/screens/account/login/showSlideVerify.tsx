import { modalHide, modalShow } from '../../../components/overlay/modalShow';
import { SlideVerify } from './SlideVerify';

const KEY = 'slide_verify';

export const closeSlideVerify = (): void => modalHide(KEY);

/** Has the person drag a slider before a code is sent. `onComplete` runs when that is done and the slider gone. */
export const showSlideVerify = ({ onComplete }: { onComplete: () => void }): void => {
  let hasPassed = false;
  const pass = (): void => {
    hasPassed = true;
    closeSlideVerify();
  };
  modalShow(
    {
      modalKey: KEY,
      animationType: 'fade',
      label: '滑块验证',
      onRequestClose: closeSlideVerify,
      onGone: () => hasPassed && onComplete(),
    },
    <SlideVerify onPass={pass} onClose={closeSlideVerify} />,
  );
};
