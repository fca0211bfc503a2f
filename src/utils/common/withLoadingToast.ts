import { Toast } from '../../components/overlay/Toast';
import { toastFailure } from './toastFailure';

let running = 0;
let showFailure: (() => void) | undefined;

/**
 * Runs work under the loading toast and says whether it went well. Of several at once the last to end takes the toast
 * away, so that none hides another's failure.
 */
export const withLoadingToast = async (
  work: () => Promise<unknown>,
  words: string,
  loadingText = '加载中',
): Promise<boolean> => {
  running += 1;
  Toast.loading(loadingText);
  try {
    await work();
    return true;
  } catch (error) {
    showFailure = () => toastFailure(error, words);
    return false;
  } finally {
    running -= 1;
    if (running === 0) {
      Toast.hide();
      showFailure?.();
      showFailure = undefined;
    }
  }
};
