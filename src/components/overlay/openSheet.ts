import type { ReactNode } from 'react';
import { answerOnce } from './answerOnce';
import { modalShow } from './modalShow';
import { defaultKey, type ModalOptions } from './ModalWrapper';

/**
 * Opens a sheet and waits for its answer. The promise is fulfilled once, when the sheet has gone: with what `close`
 * was given, or with nothing when it was closed in any other way.
 */
export const openSheet = <Result>(
  options: ModalOptions,
  renderSheet: (close: (result?: Result) => void) => ReactNode,
): Promise<Result | undefined> =>
  new Promise((resolve) => {
    const answer = answerOnce(options.modalKey || defaultKey);
    let finalResult: Result | undefined;
    let isGone = false;
    /** An answer that comes after the end must not close the next sheet of the same key. */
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
