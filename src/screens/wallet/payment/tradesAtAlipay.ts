import { ApiClient } from '../../../framework/api/ApiClient';
import type { TradeRecord } from '../../../framework/api/records/trade';
import { retryOnNetworkError } from '../../../utils/common/retryOnNetworkError';
import { PendingEntry } from '../../../utils/pending/PendingEntry';
import { isOpen } from './trades';

/** A trade that was handed to Alipay. */
interface AlipayTrade {
  id: string;
  /** The items it pays for, see `paidBy`. */
  pays: readonly string[];
  /** By the phone's clock, in milliseconds. */
  at: number;
  /** Alipay has reported that it accepted the payment. */
  isTaken: boolean;
}

/** After this many milliseconds without a result, the same items may be paid for in another way. */
const LONGEST_VISIT = 5 * 60_000;

const entry = (): PendingEntry<AlipayTrade[]> => new PendingEntry('trades at alipay');

const without = async (id: string): Promise<AlipayTrade[]> =>
  ((await entry().read()) ?? []).filter((trade) => trade.id !== id);

const mayBePaid = ({ at, isTaken }: AlipayTrade): boolean => isTaken || Math.abs(Date.now() - at) < LONGEST_VISIT;

/** The ids of the paid orders; other trades are identified by their subject and body. */
export const paidBy = ({ sourceUnionIDS, subject, body }: TradeRecord): readonly string[] =>
  sourceUnionIDS ? sourceUnionIDS.split(',') : [`${subject} ${body}`];

/**
 * The trades that were opened in Alipay, kept over restarts. The money can arrive after the buyer has returned, and
 * each payment of an order is a separate trade: a second one before the first has ended would charge the buyer twice.
 */
export const tradesAtAlipay = {
  record: async (id: string, pays: readonly string[], isTaken: boolean): Promise<void> => {
    if (pays.length > 0) await entry().write([...(await without(id)), { id, pays, at: Date.now(), isTaken }]);
  },

  remove: async (id: string): Promise<void> => entry().write(await without(id)),

  /**
   * Finds a trade that may still pay for the same. `exceptId` can be opened at Alipay again, which accepts each trade
   * only once.
   */
  find: async (pays: readonly string[], exceptId?: string): Promise<AlipayTrade | undefined> => {
    for (const trade of (await entry().read()) ?? []) {
      if (trade.id === exceptId || !trade.pays.some((one) => pays.includes(one))) continue;
      const { id } = trade;
      const now = await retryOnNetworkError(() => ApiClient.pay.queryTrade({ id })).catch(() => undefined);
      if (mayBePaid(trade) && (!now || isOpen(now.data))) return trade;
      await tradesAtAlipay.remove(id);
    }
    return undefined;
  },
};
