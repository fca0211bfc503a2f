import { Toast } from '../../../components/overlay/Toast';
import { STATEKEYS } from '../../../framework/store/stateKeys';
import { Store } from '../../../framework/store/Store';

/** Short holes in the network need no words. */
const NOTICE_DELAY = 3000;

export const isOffline = (): boolean => Store.get(STATEKEYS.IS_NONE_NETWORK) === true;

/** Tells those who watch that the phone has been without a network for a while: once for each time. */
export class OfflineNotice {
  private timer?: ReturnType<typeof setTimeout>;

  constructor(private readonly isWatched: () => boolean) {}

  check(): void {
    if (!isOffline()) this.stop();
    else
      this.timer ??= setTimeout(() => {
        if (this.isWatched()) Toast.info('无可用网络，请检查您的网络连接', 1.5);
      }, NOTICE_DELAY);
  }

  stop(): void {
    clearTimeout(this.timer);
    this.timer = undefined;
  }
}
