import { ApiClient } from '../../../framework/api/ApiClient';
import type { WithdrawAccount } from '../../../framework/api/records/wallet';
import { STATEKEYS } from '../../../framework/store/stateKeys';
import { Store } from '../../../framework/store/Store';
import { isAnswerLost } from '../../../utils/common/isAnswerLost';
import type { AccountForm } from './accountForm';

/** A code can be used once: after a lost answer it is looked whether the step was done. */
const readAgain = async (error: unknown): Promise<WithdrawAccount[]> => {
  if (!isAnswerLost(error)) throw error;
  try {
    return (await ApiClient.pay.getWithdrawAccounts()).data.items;
  } catch {
    throw error;
  }
};

export const addAccount = async ({ name, account, smsCode }: AccountForm): Promise<WithdrawAccount> => {
  const given = { type: '支付宝' as const, account, name };
  const added = await ApiClient.pay.addWithdrawAccount({ ...given, verifyCode: smsCode }).then(
    ({ data }) => data,
    async (error: unknown) => {
      const found = (await readAgain(error)).find((one) => one.account === account);
      if (!found) throw error;
      return found;
    },
  );
  Store.updateUniqueList({
    stateKey: STATEKEYS.USER_WITHDRAW_ACCOUNTS,
    uniqueKey: 'id',
    payload: [added],
    type: 'push',
  });
  return added;
};

export const removeAccount = async (id: string, verifyCode: string): Promise<void> => {
  try {
    await ApiClient.pay.removeWithdrawAccount({ id, verifyCode });
  } catch (error) {
    if ((await readAgain(error)).some((one) => one.id === id)) throw error;
  }
  const kept = (Store.get(STATEKEYS.USER_WITHDRAW_ACCOUNTS) ?? []).filter((one) => one.id !== id);
  Store.update(STATEKEYS.USER_WITHDRAW_ACCOUNTS, kept);
};
