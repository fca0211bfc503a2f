import type { ReactNode } from 'react';
import { answerOnce } from './answerOnce';
import { modalShow } from './modalShow';
import { defaultKey, type ModalOptions } from './ModalWrapper';

/**
 * Opens a sheet, or a dialog with `animationType: 'fade'`, and waits for its result. The promise resolves when it has
 * closed: with the value passed to `close`, or with undefined if it was closed in any other way, such as by the back key.
 */
export const openSheet = <Result>(
  options: ModalOptions,
  renderSheet: (close: (result?: Result) => void) => ReactNode,
): Promise<Result | undefined> =>
  new Promise((resolve) => {
    const answer = answerOnce(options.modalKey || defaultKey);
    let finalResult: Result | undefined;
    let isGone = false;
    /** A late call must not close the next sheet with the same key. */
    const close = (result?: Result): void => {
      if (!isGone) answer(() => (finalResult = result));
    };
    const onGone = (): void => {
      isGone = true;
      options.onGone?.();
      resolve(finalResult);
    };
    const { animationType = 'slide' } = options;
    // A sheet reaches the lower edge of the screen.
    const contentWrapperStyle = animationType === 'slide' && { paddingBottom: 0 };
    modalShow(
      { animationType, contentWrapperStyle, onRequestClose: () => close(), ...options, onGone },
      renderSheet(close),
    );
  });
