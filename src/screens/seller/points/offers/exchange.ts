import { ApiClient } from '../../../../framework/api/ApiClient';
import { isRefusal } from '../../../../framework/api/isRefusal';
import type { PointsLogEntry } from '../../../../framework/api/records/points';
import { storage } from '../../../../platform/storage';
import { askAgain } from '../../../../utils/common/askAgain';
import { delayPromise } from '../../../../utils/common/delayPromise';
import type { Offer, OfferKind } from './Offer';

/** What was sent to be exchanged. It is kept, also over the app's end, until it is known what has become of it. */
interface Sent {
  /** The changes of the stall's points that were there before. */
  known: number[];
  name: string;
  count: number;
}

/** The server may still be at it when its answer is given up: it is asked several times, after so many milliseconds. */
const LOOKS = [0, 1000, 2000];

const entryOf = (shopId: number, { id }: Offer): string => `points/exchange/${shopId}/${id}`;

const latestChanges = async (shopID: number): Promise<PointsLogEntry[]> => {
  const { data } = await askAgain(() => ApiClient.points.getPointsDetails({ shopID, page: 1, pageSize: 20 }));
  return data.items;
};

const readSent = async (entry: string): Promise<Sent | undefined> => {
  const text = await storage.get(entry);
  return text ? (JSON.parse(text) as Sent) : undefined;
};

interface Exchanged {
  /** Of the bought slot, or the code of the gift. */
  id?: number;
}

/** Nobody can say yet whether the points were taken. */
export class ExchangeInDoubt extends Error {}

const look = async (
  kind: OfferKind,
  shopId: number,
  offer: Offer,
  { known, ...sent }: Sent,
): Promise<Exchanged | undefined> => {
  for (const pause of LOOKS) {
    if (pause > 0) await delayPromise(pause);
    const paid = (await latestChanges(shopId)).find(
      (entry) => !known.includes(entry.log.id) && kind.isPaidBy(entry, sent),
    );
    if (paid) return { id: await kind.findBought(shopId, offer, paid).catch(() => undefined) };
  }
  return undefined;
};

/**
 * Exchanges a stall's points, once: where an answer gets lost, the log of its points tells whether they were taken.
 * Nothing is sent as long as that is unclear for an earlier try.
 */
export const exchange = async (kind: OfferKind, shopId: number, offer: Offer): Promise<Exchanged> => {
  const entry = entryOf(shopId, offer);
  const settle = async (sent: Sent): Promise<Exchanged | undefined> => {
    let found: Exchanged | undefined;
    try {
      found = await look(kind, shopId, offer, sent);
    } catch (cause) {
      throw new ExchangeInDoubt('网络不稳定，暂时查不到是否兑换成功。再次兑换时会先核实，不会重复扣除积分。', {
        cause,
      });
    }
    await storage.remove(entry);
    return found;
  };

  const earlier = await readSent(entry);
  const had = earlier && (await settle(earlier));
  if (had) return had;

  const { name, count } = offer;
  const sent: Sent = { known: (await latestChanges(shopId)).map(({ log }) => log.id), name, count };
  await storage.set(entry, JSON.stringify(sent));
  try {
    const id = await kind.buy(shopId, offer);
    await storage.remove(entry);
    return { id };
  } catch (failure) {
    if (isRefusal(failure)) await storage.remove(entry);
    else {
      const found = await settle(sent);
      if (found) return found;
    }
    throw failure;
  }
};
