import { modalHide } from './modalShow';

/** For the buttons of one dialog: the first press closes it and runs its action, later ones are ignored. */
export const answerOnce = (modalKey: string) => {
  let isAnswered = false;
  return (action?: () => unknown): void => {
    if (isAnswered) return;
    isAnswered = true;
    modalHide(modalKey);
    action?.();
  };
};
