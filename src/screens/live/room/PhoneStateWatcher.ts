import { Toast } from '@/components/overlay/Toast';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';

export const isOffline = (): boolean => Store.get(STATEKEYS.IS_NONE_NETWORK) === true;
export const isAppActive = (): boolean => (Store.get(STATEKEYS.APP_STATE) ?? 'active') === 'active';

/** The parts of the phone's state that a room reacts to. */
export const phoneStateKeys = [STATEKEYS.APP_STATE, STATEKEYS.IS_NONE_NETWORK, STATEKEYS.IS_CELLULAR_NETWORK];

const readPhoneState = () => ({
  isReachable: isAppActive() && !isOffline(),
  isOffline: isOffline(),
  isOnMobileData: Store.get(STATEKEYS.IS_CELLULAR_NETWORK) === true,
});

interface PhoneStateListeners {
  /** The network has come back. */
  onOnline: () => void;
  /** There is a network again, or another one, or the app is in the foreground again. */
  onReachable: () => void;
}

/** Reacts to changes of the network and the app state while a room is open. */
export class PhoneStateWatcher {
  private last = readPhoneState();

  constructor(private readonly listeners: PhoneStateListeners) {}

  update = (): void => {
    const { last } = this;
    const now = (this.last = readPhoneState());
    if (now.isOnMobileData && !last.isOnMobileData) Toast.info('您已切换4G，请注意流量使用', 2);
    if (last.isOffline && !now.isOffline) this.listeners.onOnline();
    const isOther = !last.isReachable || now.isOnMobileData !== last.isOnMobileData;
    if (now.isReachable && isOther) this.listeners.onReachable();
  };
}
