import { ApiClient } from '../../../../framework/api/ApiClient';
import type { PointsLogEntry } from '../../../../framework/api/records/points';
import { retryOnNetworkError } from '../../../../utils/common/retryOnNetworkError';
import { PendingOperation } from '../../../../utils/pending/PendingOperation';
import type { Offer, OfferKind } from './Offer';

interface Sent {
  /** The changes of the stall's points that were there before. */
  known: number[];
  name: string;
  count: number;
}

interface Exchanged {
  /** Of the bought slot, or the code of the gift. */
  id?: number;
}

const latestChanges = async (shopID: number): Promise<PointsLogEntry[]> =>
  (await ApiClient.points.getPointsDetails({ shopID, page: 1, pageSize: 20 })).data.items;

/** Exchanges a stall's points, once: where an answer gets lost, the log of its points tells whether they were taken. */
export const exchange = async (kind: OfferKind, shopId: number, offer: Offer): Promise<Exchanged> => {
  const find = async ({ known, ...sent }: Sent): Promise<Exchanged | undefined> => {
    const isPayment = (entry: PointsLogEntry): boolean => !known.includes(entry.log.id) && kind.isPaidBy(entry, sent);
    const paid = (await latestChanges(shopId)).find(isPayment);
    return paid && { id: await kind.findBought(shopId, offer, paid).catch(() => undefined) };
  };
  const exchanging = new PendingOperation(`exchange points ${shopId} ${kind.unit} ${offer.id}`, find);
  const earlier = await exchanging.findLastOutcome();
  if (earlier?.result) return earlier.result;

  const { name, count } = offer;
  const known = (await retryOnNetworkError(() => latestChanges(shopId))).map(({ log }) => log.id);
  return exchanging.run({ known, name, count }, async () => ({ id: await kind.buy(shopId, offer) }));
};
