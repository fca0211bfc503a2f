import { ApiClient } from '../../../framework/api/ApiClient';
import type { Fen } from '../../../framework/api/records/money';

/*
 * No money moves before the trade is paid or confirmed. So an answer that is lost here costs nothing but another try.
 */

const client = { client: 'app', returnURL: '' } as const;

/** Gives the id of the trade that fills the wallet. */
export const createCharge = async (money: Fen): Promise<string> => {
  const { id } = (await ApiClient.payext.createCharge({ money })).data;
  return (await ApiClient.payext.payCharge({ id, ...client })).data.tradeID ?? '';
};

/** Gives the id of the trade that the buyer confirms the withdrawal with. */
export const createWithdrawal = async (money: Fen, withdrawAccountID: string): Promise<string> => {
  const { id } = (await ApiClient.pay.createWithdrawOrder({ money, withdrawAccountID, remark: '' })).data;
  return (await ApiClient.pay.payWithdrawOrder({ id, ...client })).data.tradeID;
};
