import { storage } from '../../../platform/storage';
import { Store } from '../../../framework/store/Store';
import { STATEKEYS } from '../../../framework/store/stateKeys';

/** What is ordered of one site. */
export interface SentOrder {
  siteId: string;
  /** Pieces by goods, colour and size. */
  pieces: Record<string, number>;
  /** The lines that leave the cart with it. */
  cartIds: number[];
}

/** What was sent to be ordered, kept until it is known what has become of it, and the cart knows, too. */
export interface PlacingRecord {
  userId: number | undefined;
  /** The orders that were there before, and when the latest of them was placed (Unix seconds). */
  known: string[];
  after: number;
  orders: SentOrder[];
  /** Lines of the cart that have been ordered and couldn't be taken out yet. */
  ordered?: number[];
}

/** Written before the order is sent: it has to outlive the app. */
const ENTRY = 'order/placing';

const userId = (): number | undefined => Store.get(STATEKEYS.USER_INFO)?.id;

export const keepRecord = async (given: Omit<PlacingRecord, 'userId'>): Promise<PlacingRecord> => {
  const record = { ...given, userId: userId() };
  await storage.set(ENTRY, JSON.stringify(record));
  return record;
};

export const dropRecord = (): Promise<void> => storage.remove(ENTRY);

/** That of the signed-in user. */
export const readRecord = async (): Promise<PlacingRecord | undefined> => {
  const user = userId();
  const text = user && (await storage.get(ENTRY));
  if (!text) return undefined;
  try {
    const record = JSON.parse(text) as PlacingRecord;
    return record.userId === user ? record : undefined;
  } catch {
    return undefined;
  }
};
