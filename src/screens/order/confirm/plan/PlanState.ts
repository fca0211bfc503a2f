import type { StallDiscounts } from '../../../../framework/api/records/cart';
import type { Fen } from '../../../../framework/api/records/money';
import type { OrderFee } from '../../../../framework/api/records/order';
import type { DaifaTeam } from '../../../../framework/api/records/team';
import {
  noChoices,
  type OrderDraft,
  type PricedCourier,
  type SendType,
  type SiteChoices,
} from '../../../../utils/order/request/OrderDraft';
import type { TeamProducts } from '../../../../utils/order/request/teamOffers';

/** What the buyer can choose from for one site. */
export interface SiteOffers {
  teams: readonly DaifaTeam[];
  sendTypes: readonly SendType[];
  couriers: readonly PricedCourier[];
  products: TeamProducts;
  /** What the team packs in couldn't be had. */
  haveProductsFailed?: boolean;
}

export const noOffers: SiteOffers = { teams: [], sendTypes: [], couriers: [], products: { gifts: [], boxes: [] } };

export interface PlanState extends OrderDraft {
  offers: Readonly<Record<string, SiteOffers>>;
  fees: readonly OrderFee[];
  discounts: StallDiscounts;
  /** The last sum that was whole; it stays while a new one is worked out. */
  total?: Fen;
  /** "open": a choice is missing without which nothing can be counted. */
  sum: 'known' | 'pending' | 'failed' | 'open';
}

type Change = Partial<PlanState>;

export const choose = ({ sites }: PlanState, siteId: number, choices: Partial<SiteChoices>): Change => ({
  sites: { ...sites, [siteId]: { ...(sites[siteId] ?? noChoices), ...choices } },
});

export const chooseEverywhere = ({ sites }: PlanState, change: (choices: SiteChoices) => SiteChoices): Change => ({
  sites: Object.fromEntries(Object.entries(sites).map(([siteId, choices]) => [siteId, change(choices)])),
});

export const offer = ({ offers }: PlanState, siteId: number, found: Partial<SiteOffers>): Change => ({
  offers: { ...offers, [siteId]: { ...(offers[siteId] ?? noOffers), ...found } },
});

/** What loads work on: the latest state, and the way to change it. */
export interface Plan {
  readonly state: PlanState;
  update: (change: Change) => void;
}
