import { modalHide, modalShow } from '../overlay/modalShow';
import { SlideVerify } from './SlideVerify';

const KEY = 'slide_verify';

export const closeSlideVerify = (): void => modalHide(KEY);

/** Shows a slider that must be dragged before a code is sent. The callbacks run after it has closed. */
export const showSlideVerify = ({ onComplete, onLeave }: { onComplete: () => void; onLeave?: () => void }): void => {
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
      onGone: () => (hasPassed ? onComplete() : onLeave?.()),
    },
    <SlideVerify onPass={pass} onClose={closeSlideVerify} />,
  );
};

/** Whether the user has dragged the slider, instead of closing it. */
export const passSlideVerify = (): Promise<boolean> =>
  new Promise((resolve) => showSlideVerify({ onComplete: () => resolve(true), onLeave: () => resolve(false) }));
