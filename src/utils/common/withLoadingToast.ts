import { Toast } from '../../components/overlay/Toast';
import { toastFailure } from './toastFailure';

let running = 0;
let showFailure: (() => void) | undefined;

/**
 * Shows the loading toast while `work` runs, and returns whether it succeeded. With several at once, the last to end
 * hides the toast, so that none hides another's error.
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
