import { Toast } from '../../components/overlay/Toast';

/** What a failure says to the user, shown on request. Without words of its own it gets the given ones. */
export const friendlyTipsForError = (failure: unknown, fallback?: string, showToast = false): string | undefined => {
  const { msg, message } = (failure ?? {}) as { msg?: string; message?: string };
  // A TypeError is a fault in the data or in the app: its text is for developers.
  const words = msg || (failure instanceof TypeError ? undefined : message) || fallback;
  const tips = words?.includes('resolve host') ? '网络连接异常，刷新试试' : words;
  if (tips && showToast) Toast.fail(tips);
  return tips;
};
