import { Toast } from '../../../../components/overlay/Toast';
import type { Address } from '../../../../framework/api/records/address';
import type { ConfirmGoods } from '../../../../framework/api/records/cart';
import type { DaifaTeam } from '../../../../framework/api/records/team';
import type { ECreateOrderGoodsTag } from '../../../../framework/config/enums/goods';
import { EReceivedMode } from '../../../../framework/config/enums/orderStatus';
import { toastFailure } from '../../../../utils/common/toastFailure';
import { getOrderAllAmount } from '../../../../utils/order/request/getOrderAllAmount';
import {
  linesBySite,
  noChoices,
  type PricedCourier,
  type SiteChoices,
} from '../../../../utils/order/request/OrderDraft';
import { getOrderFeeParam } from '../../../../utils/order/request/orderRequests';
import { fetchFees } from './fetchFees';
import { KeyedLoad } from './KeyedLoad';
import { choose, chooseEverywhere, noOffers, type Plan, type PlanState, type SiteOffers } from './PlanState';
import { tagLines } from './qualityChecks';
import { SiteLoads } from './SiteLoads';
import { discountOf, fetchDiscounts } from './stallDiscounts';
import { defaultSender, joinTeam } from './teamChoice';
import { TeamsLoad } from './TeamsLoad';

/**
 * The order of one confirmation, from its opening to its end. What the platform has to say follows what is chosen:
 * every change asks anew for whatever depends on it.
 */
export class OrderPlan implements Plan {
  state: PlanState;

  private readonly listeners = new Set<() => void>();
  private readonly teams = new TeamsLoad(this);
  private readonly discount = new KeyedLoad();
  private readonly fees = new KeyedLoad();
  private readonly sites: Map<number, SiteLoads>;

  constructor(lines: readonly ConfirmGoods[]) {
    const siteIds = linesBySite(lines).map(([siteId]) => siteId);
    this.sites = new Map(siteIds.map((siteId) => [siteId, new SiteLoads(this, siteId)]));
    this.state = {
      lines,
      mode: EReceivedMode.EXPRESS,
      sites: Object.fromEntries(siteIds.map((siteId) => [siteId, noChoices])),
      offers: Object.fromEntries(siteIds.map((siteId) => [siteId, noOffers])),
      fees: [],
      discounts: {},
      sum: 'pending',
    };
    this.update({});
  }

  subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  getState = (): PlanState => this.state;

  getLines = (): readonly ConfirmGoods[] => this.state.lines;

  update = (change: Partial<PlanState>): void => {
    this.state = { ...this.state, ...change };
    this.follow();
    this.state = { ...this.state, ...this.count() };
    for (const listener of this.listeners) listener();
  };

  setMode = (mode: EReceivedMode): void => this.update({ mode });

  /** Another province has other couriers and prices. */
  setReceiver = (receiver: Address | undefined): void => {
    const isElsewhere = receiver?.provinceID !== this.state.receiver?.provinceID;
    const leaveCourier = (choices: SiteChoices) => ({ ...choices, courier: undefined, douyinOrderId: '' });
    this.update({ receiver, ...(isElsewhere && chooseEverywhere(this.state, leaveCourier)) });
  };

  choose = (siteId: number, choices: Partial<SiteChoices>): void => this.update(choose(this.state, siteId, choices));

  chooseCourier = (siteId: number, courier: PricedCourier): void => this.choose(siteId, { courier, douyinOrderId: '' });

  chooseTeam = (siteId: number, team: DaifaTeam): void =>
    this.update(joinTeam(this.state, siteId, team, this.teams.isCheckedByDefault(siteId)));

  /** The gifts and boxes of a team. Another one may have been chosen while theirs were looked at. */
  chooseProducts = (siteId: number, team: DaifaTeam, chosen: Partial<Pick<SiteChoices, 'boxes' | 'gifts'>>): void => {
    if (this.state.sites[siteId]?.team?.id === team.id) this.choose(siteId, chosen);
    else Toast.info('代发团队已更换，请重新选择');
  };

  /** Whoever sends in the name of a deleted address sends in the team's again. */
  forgetSender = (id: number | string): void => {
    const forget = (choices: SiteChoices): SiteChoices =>
      String(choices.sender?.id) === String(id) ? { ...choices, sender: defaultSender(choices.team) } : choices;
    this.update(chooseEverywhere(this.state, forget));
  };

  /** A sender who has been corrected in the address book stands on the parcels as there. */
  correctSender = ({ type, id, name, mobile, address }: Address): void => {
    const isMeant = ({ sender, team }: SiteChoices): boolean => sender?.id === id && id !== String(team?.id);
    const correct = (choices: SiteChoices): SiteChoices =>
      isMeant(choices) ? { ...choices, sender: { id, name, mobile, address } } : choices;
    if (type === 'sender') this.update(chooseEverywhere(this.state, correct));
  };

  /** Marks the lines that are meant, or all, for a service. */
  tag = (tag: ECreateOrderGoodsTag, isOn: boolean, isMeant: (line: ConfirmGoods) => boolean = () => true): void =>
    this.update({ lines: this.state.lines.flatMap((line) => (isMeant(line) ? tagLines([line], tag, isOn) : line)) });

  /** Asks once more for everything that couldn't be had, and waits until there is nothing left to wait for. */
  renew = (): Promise<PlanState> => {
    for (const load of this.loads) load.forgive();
    this.update({});
    return new Promise((resolve) => {
      const look = (): void => {
        if (this.loads.some(({ state }) => state === 'loading')) return;
        stop();
        resolve(this.state);
      };
      const stop = this.subscribe(look);
      look();
    });
  };

  /** What a site can choose from. Nothing where it can't be had: the buyer has been told then. */
  fetchOffers = async <Kind extends 'couriers' | 'sendTypes' | 'teams'>(
    siteId: number,
    kind: Kind,
  ): Promise<SiteOffers[Kind] | undefined> => {
    const { offers } = await this.renew();
    const { couriers, sendTypes } = this.sites.get(siteId) ?? {};
    const load = { teams: this.teams, couriers, sendTypes }[kind];
    return load?.state === 'failed' ? undefined : offers[siteId]?.[kind];
  };

  /** Like `renew`, with all that is charged asked for anew: it may have changed meanwhile. */
  recount = (): Promise<PlanState> => {
    const couriers = [...this.sites.values()].map((loads) => loads.couriers);
    for (const load of [this.fees, this.discount, ...couriers]) load.rest();
    return this.renew();
  };

  /** For a screen that has gone: what is still on its way changes nothing and says nothing. */
  stop = (): void => {
    for (const load of this.loads) load.rest();
    for (const listener of this.listeners) listener();
  };

  private get loads(): KeyedLoad[] {
    return [this.teams, this.discount, this.fees, ...[...this.sites.values()].flatMap(({ all }) => all)];
  }

  private follow(): void {
    const { lines, mode } = this.state;
    if (lines.length === 0) return undefined;
    const failWith = (words: string) => (error: unknown) => {
      toastFailure(error, words);
      this.update({});
    };
    this.discount.follow(
      'stalls',
      () => fetchDiscounts(lines),
      (discounts) => this.update({ discounts }),
      failWith('获取优惠金额失败，请重试'),
    );
    this.teams.followMode(mode, failWith('获取代发团队信息失败'));
    for (const [siteId, ofSite] of linesBySite(lines)) this.sites.get(siteId)?.follow(ofSite);

    if (!Object.values(this.state.sites).every(({ team }) => team)) return this.fees.rest();
    const items = getOrderFeeParam(this.state);
    return this.fees.follow(
      JSON.stringify(items),
      () => fetchFees(items),
      (fees) => this.update({ fees }),
      failWith('计算订单金额失败'),
    );
  }

  private count(): Pick<PlanState, 'sum'> & Partial<PlanState> {
    const needed = [this.teams, this.discount, this.fees].map(({ state }) => state);
    const couriers = [...this.sites.values()].map((loads) => loads.couriers.state);
    if ([...needed, ...couriers].includes('loading')) return { sum: 'pending' };
    if (needed.includes('failed')) return { sum: 'failed' };
    if (needed.includes('idle')) return { sum: 'open' };
    const { lines, fees, discounts } = this.state;
    return { sum: 'known', total: getOrderAllAmount(this.state, fees) - discountOf(lines, discounts) };
  }
}
