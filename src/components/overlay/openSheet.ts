import type { ReactNode } from 'react';
import { answerOnce } from './answerOnce';
import { modalShow } from './modalShow';
import { defaultKey, type ModalOptions } from './ModalWrapper';

/**
 * Opens a sheet and waits for its result. The promise resolves when the sheet has closed: with the value passed to
 * `close`, or with undefined if it was closed in any other way.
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
    modalShow(
      { animationType: 'slide', contentWrapperStyle: { paddingBottom: 0 }, ...options, onGone },
      renderSheet(close),
    );
  });
