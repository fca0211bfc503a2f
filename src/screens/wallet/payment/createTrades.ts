import { ApiClient } from '@/framework/api/ApiClient';
import type { Fen } from '@/framework/api/records/money';

/* No money moves before the trade is paid or confirmed, so it is safe to try again after a lost answer. */

const client = { client: 'app', returnURL: '' } as const;

/** Returns the id of the trade that tops up the wallet. */
export const createCharge = async (money: Fen): Promise<string> => {
  const { id } = (await ApiClient.payext.createCharge({ money })).data;
  return (await ApiClient.payext.payCharge({ id, ...client })).data.tradeID ?? '';
};

/** Returns the id of the trade that confirms the withdrawal. */
export const createWithdrawal = async (money: Fen, withdrawAccountID: string): Promise<string> => {
  const { id } = (await ApiClient.pay.createWithdrawOrder({ money, withdrawAccountID, remark: '' })).data;
  return (await ApiClient.pay.payWithdrawOrder({ id, ...client })).data.tradeID;
};
