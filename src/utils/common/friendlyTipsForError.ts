import { Toast } from '../../components/overlay/Toast';

/** Those of the runtime, the phone and other firms' code are for developers, and in English. */
const isForPeople = (words = ''): boolean => /\p{Script=Han}|resolve host/u.test(words);

/** What a failure says to the user, shown on request. Without words of its own it gets the given ones. */
export const friendlyTipsForError = (failure: unknown, fallback?: string, showToast = false): string | undefined => {
  const { msg, message } = (failure ?? {}) as { msg?: string; message?: string };
  const words = msg || (isForPeople(message) ? message : undefined) || fallback;
  const tips = words?.includes('resolve host') ? '网络连接异常，刷新试试' : words;
  if (tips && showToast) Toast.fail(tips);
  return tips;
};
