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
  draw: (close: (result?: Result) => void) => ReactNode,
): Promise<Result | undefined> =>
  new Promise((resolve) => {
    const answer = answerOnce(options.modalKey || defaultKey);
    let answered: Result | undefined;
    const close = (result?: Result): void => answer(() => (answered = result));
    const onGone = (): void => {
      options.onGone?.();
      resolve(answered);
    };
    modalShow({ animationType: 'slide', contentWrapperStyle: { paddingBottom: 0 }, ...options, onGone }, draw(close));
  });
