import { ApiClient } from '@/framework/api/ApiClient';
import { RequestError } from '@/framework/api/RequestError';
import { mayBeDone } from '@/framework/api/failureKinds';
import { pollForResult } from '@/utils/common/pollForResult';

const UNKNOWN = '网络不好，暂时无法确认是否修改成功。付款时请先试新密码';

const hasPassword = async (): Promise<boolean> => {
  try {
    return (await ApiClient.pay.getAccountInfo()).data.account.isSecret;
  } catch {
    return false;
  }
};

/**
 * Sends a payment password. If the answer is lost, the platform can say whether there is a password, but not which:
 * that is enough only for the first one.
 */
export const changePayPassword = async (send: () => Promise<unknown>, isFirst = false): Promise<void> => {
  try {
    await send();
  } catch (error) {
    if (!mayBeDone(error)) throw error;
    if (!isFirst) throw new RequestError({ message: UNKNOWN });
    if (!(await pollForResult(hasPassword))) throw error;
  }
};
