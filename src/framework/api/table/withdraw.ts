import { get, post, type NoParams } from './entry';

/** Withdrawals before the wallet; `pay` and `payext` serve today's. */
export const withdraw = {
  getAccountInfo: get<NoParams, unknown>('/withdraw/account', 4930),
  getFrozenList: get<NoParams, unknown>('/withdraw/frozen', 4931),
  postWithdrawApply: post<NoParams, unknown>('/withdraw/apply', 4933),
  getWithdrawFee: get<NoParams, unknown>('/withdraw/calculation-fee', 4934),
  postConnectZhiFuBao: post<NoParams, unknown>('/bind/ali-account', 8715),
};
