import { Toast } from '../../../components/overlay/Toast';
import { ApiClient } from '../../../framework/api/ApiClient';
import { Navigator } from '../../../framework/navigation/Navigator';
import { STATEKEYS } from '../../../framework/store/stateKeys';
import { Store } from '../../../framework/store/Store';

/** An answer or a failure, which name their fields differently. */
interface Outcome {
  message?: string;
  msg?: string;
  errCode?: number;
  code?: number;
}

/** Cancels the account. The result screen shows success and failure. */
export const cancellation = async (): Promise<void> => {
  Toast.loading('注销中', 10);
  const reason = Store.get(STATEKEYS.TEMP_USER_CANCELLATION_REASON) || '';
  const outcome: Outcome = await ApiClient.user
    .deregister({ reason }, { isShowError: false })
    .catch((error: unknown) => (error ?? {}) as Outcome);
  Toast.hide();
  // During a transition the move would be dropped, and a user without an account would stay on this screen.
  await Navigator.checkTransition();
  const { message, msg, errCode, code = -1 } = outcome;
  Navigator.to('ROUTES_CANCELLATION_RESULT', {
    code: errCode ?? code,
    msg: message || msg || '注销异常，请稍后再试',
  });
};
