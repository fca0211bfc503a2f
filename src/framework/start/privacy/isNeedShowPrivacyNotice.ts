import { Store } from '../../store/Store';
import { STATEKEYS } from '../../store/stateKeys';

export const isNeedShowPrivacyNotice = (): boolean => Store.get(STATEKEYS.TEMP_PRIVACY_NOTICE)?.accept !== true;
