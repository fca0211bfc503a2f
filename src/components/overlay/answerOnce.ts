import { modalHide } from './modalShow';

/**
 * For the buttons of one dialog: the first press closes it and runs its action, later ones are ignored. The button
 * gets the action's promise: a refused call opens the login only for a press that still waits.
 */
export const answerOnce = (modalKey: string) => {
  let isAnswered = false;
  return (action?: () => unknown): unknown => {
    if (isAnswered) return undefined;
    isAnswered = true;
    modalHide(modalKey);
    return action?.();
  };
};
