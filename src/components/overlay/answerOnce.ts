import { modalHide } from './modalShow';

/** For the buttons of one dialog: the first press closes it and then acts; a second one comes too late. */
export const answerOnce = (modalKey: string) => {
  let isAnswered = false;
  return (action?: () => unknown): void => {
    if (isAnswered) return;
    isAnswered = true;
    modalHide(modalKey);
    action?.();
  };
};
