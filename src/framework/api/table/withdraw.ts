import { get, post, type NoParams } from './entry';

/** Withdrawals from before the wallet existed; `pay` and `payext` have today's. */
export const withdraw = {
  getAccountInfo: get<NoParams, unknown>('/withdraw/account', 4930),
  getFrozenList: get<NoParams, unknown>('/withdraw/frozen', 4931),
  postWithdrawApply: post<NoParams, unknown>('/withdraw/apply', 4933),
  getWithdrawFee: get<NoParams, unknown>('/withdraw/calculation-fee', 4934),
  postConnectZhiFuBao: post<NoParams, unknown>('/bind/ali-account', 8715),
};
