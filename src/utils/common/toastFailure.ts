import { friendlyTipsForError } from './friendlyTipsForError';

/** Shows the message of an error, or without one `words` with the error's code. */
export const toastFailure = (failure: unknown, words: string): void => {
  const { code = '' } = (failure ?? {}) as { code?: number };
  friendlyTipsForError(failure, `${words} ${code}`, true);
};
