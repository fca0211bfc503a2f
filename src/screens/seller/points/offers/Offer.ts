import type { PointsLogEntry } from '@/framework/api/records/points';
import type { PageQuery } from '@/framework/api/records/paging';
import type { PageOf } from '@/parts/list/Pages';

/** An advert slot or a gift that can be bought with points. */
export interface Offer {
  id: number;
  name: string;
  coverUrl: string;
  previewUrl: string;
  /** Price in points for one day or piece. */
  price: number;
  listPrice: number;
  rule: string;
  minCount: number;
  maxCount: number;
  /** Slots or pieces still available. */
  remaining: number;
  isWithdrawn: boolean;
  /** A slot that the stall fills itself. */
  isFilledByStall?: boolean;
  /** Whether the server allows this stall to buy it. */
  canBuy: boolean;
  /** Days or pieces that the owner has chosen. */
  count: number;
}

type ListedOffer = Omit<Offer, 'canBuy' | 'count'>;

/** How one kind of offer is fetched and bought. */
export interface OfferKind {
  unit: '天' | '份';
  failureText: string;
  emptyText: string;
  fetch: (query: PageQuery & { siteID?: number }) => Promise<PageOf<ListedOffer>>;
  /** Returns those of the ids that the stall may buy. */
  fetchAllowedIds: (sid: number, ids: number[]) => Promise<readonly number[]>;
  /** Spends the points and returns the id of the purchase. */
  buy: (sid: number, offer: Offer) => Promise<number>;
  /** Whether a change of the stall's points paid for this. */
  isPaymentFor: (entry: PointsLogEntry, offer: Pick<Offer, 'name' | 'count'>) => boolean;
  /** The id of the purchase that a points log entry paid for. */
  findPurchaseId: (sid: number, offer: Pick<Offer, 'id'>, entry: PointsLogEntry) => Promise<number | undefined>;
  /** How much an exchange reduces `remaining`. */
  usedStock: (offer: Offer) => number;
  warning: (offer: Offer) => string;
}

/** The platform leaves out numbers that are 0. */
export const numberOr0 = (value?: number | null): number => value ?? 0;

export const isSoldOut = ({ remaining, isWithdrawn }: Offer): boolean => remaining <= 0 || isWithdrawn;

export const costOf = ({ count, price }: Offer): number => count * price;
