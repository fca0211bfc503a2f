import { modalHide } from '../overlay/modalShow';
import { openSheet } from '../overlay/openSheet';
import { SlideVerify } from './SlideVerify';

const KEY = 'slide_verify';

export const closeSlideVerify = (): void => modalHide(KEY);

/** Shows a slider that must be dragged before a code is sent. False when people close it instead. */
export const passSlideVerify = async (): Promise<boolean> => {
  const hasPassed = await openSheet<true>({ modalKey: KEY, animationType: 'fade', label: '滑块验证' }, (close) => (
    <SlideVerify onPass={() => close(true)} onClose={closeSlideVerify} />
  ));
  return Boolean(hasPassed);
};

/** The same, with a function that is called once it has closed. */
export const showSlideVerify = ({ onComplete }: { onComplete: () => void }): void =>
  void passSlideVerify().then((hasPassed) => hasPassed && onComplete());
