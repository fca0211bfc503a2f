import { Toast } from '@/components/overlay/Toast';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';

/** Milliseconds: short interruptions aren't reported. */
const NOTICE_DELAY = 3000;

export const isOffline = (): boolean => Store.get(STATEKEYS.IS_NONE_NETWORK) === true;

/** Shows a toast when the phone has been offline for a while, once per interruption. */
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
