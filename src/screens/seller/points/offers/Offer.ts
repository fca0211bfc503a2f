import type { PointsLogEntry } from '../../../../framework/api/records/points';
import type { PageQuery } from '../../../../framework/api/records/paging';

/** Something to be had for points, an advert slot for some days or some pieces of a gift. */
export interface Offer {
  id: number;
  name: string;
  coverUrl: string;
  previewUrl: string;
  /** Points for one day or piece, and what it costs by the list. */
  price: number;
  listPrice: number;
  rule: string;
  minCount: number;
  maxCount: number;
  /** How many stalls or pieces are still served. */
  remaining: number;
  isWithdrawn: boolean;
  /** A slot that the stall fills itself. */
  isFilledByStall?: boolean;
  /** Whether the server lets this stall have it. */
  canBuy: boolean;
  /** The days or pieces that are asked for. */
  count: number;
}

type ListedOffer = Omit<Offer, 'canBuy' | 'count'>;

/** What makes one kind of offers. */
export interface OfferKind {
  unit: '天' | '份';
  failureText: string;
  emptyText: string;
  fetch: (query: PageQuery & { siteID?: number }) => Promise<readonly ListedOffer[]>;
  /** Which of these the stall may have. */
  fetchAllowedIds: (shopID: number, ids: number[]) => Promise<readonly number[]>;
  /** Takes the points, and gives the id of what was bought. */
  buy: (shopID: number, offer: Offer) => Promise<number>;
  /** Whether a change of the stall's points paid for this. */
  isPaymentFor: (entry: PointsLogEntry, offer: Pick<Offer, 'name' | 'count'>) => boolean;
  /** The id of what such a change bought; nothing where it can't be had. */
  findPurchaseId: (shopID: number, offer: Pick<Offer, 'id'>, entry: PointsLogEntry) => Promise<number | undefined>;
  /** How many fewer there are afterwards. */
  usedStock: (offer: Offer) => number;
  warning: (offer: Offer) => string;
}

/** A number that the platform leaves out counts as none. */
export const numberOr0 = (value?: number | null): number => value ?? 0;

export const isSoldOut = ({ remaining, isWithdrawn }: Offer): boolean => remaining <= 0 || isWithdrawn;

export const costOf = ({ count, price }: Offer): number => count * price;
