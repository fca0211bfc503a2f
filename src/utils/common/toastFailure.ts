import { friendlyTipsForError } from './friendlyTipsForError';

/** Shows the message of an error, or `words` with the platform's code. The phone's own codes are English words. */
export const toastFailure = (failure: unknown, words: string): void => {
  const { code } = (failure ?? {}) as { code?: unknown };
  friendlyTipsForError(failure, typeof code === 'number' ? `${words} ${code}` : words, true);
};
