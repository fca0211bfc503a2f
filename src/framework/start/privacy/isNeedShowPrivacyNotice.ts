import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';

export const isNeedShowPrivacyNotice = (): boolean => Store.get(STATEKEYS.TEMP_PRIVACY_NOTICE)?.accept !== true;
