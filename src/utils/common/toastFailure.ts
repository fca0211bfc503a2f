import { friendlyTipsForError } from './friendlyTipsForError';

/** Shows what a failure says, or in place of missing words the given ones with its code. */
export const toastFailure = (failure: unknown, words: string): void => {
  const { code = '' } = (failure ?? {}) as { code?: number };
  friendlyTipsForError(failure, `${words} ${code}`, true);
};
