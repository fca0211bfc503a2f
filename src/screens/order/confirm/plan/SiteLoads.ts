import type { ConfirmGoods } from '../../../../framework/api/records/cart';
import type { DaifaTeam } from '../../../../framework/api/records/team';
import { toastFailure } from '../../../../utils/common/toastFailure';
import { countPieces, noChoices, type PricedCourier, type SendType } from '../../../../utils/order/request/OrderDraft';
import { checkIsReceivedBySelf } from '../../../../utils/order/request/orderRequests';
import { getDefaultSendType, hasDefaultSendType } from '../../../../utils/order/request/sendTypes';
import {
  defaultCourier,
  fetchCouriers,
  fetchDaifaGiftsAndWrappers,
  fetchSendTypes,
} from '../../../../utils/order/request/teamOffers';
import { KeyedLoad } from './KeyedLoad';
import { choose, noOffers, offer, type Plan } from './PlanState';

/** What a site's team offers. The buyer's earlier choices stay as long as they are offered. */
export class SiteLoads {
  readonly couriers = new KeyedLoad();
  readonly sendTypes = new KeyedLoad();
  private readonly products = new KeyedLoad();
  readonly all = [this.couriers, this.products, this.sendTypes];

  constructor(
    private readonly plan: Plan,
    private readonly siteId: number,
  ) {}

  follow(lines: readonly ConfirmGoods[]): void {
    const { team } = this.choices;
    if (!team) return this.all.forEach((load) => load.rest());
    this.followProducts(team);
    this.followSendTypes(team);
    return this.followCouriers(team, lines);
  }

  private get choices() {
    return this.plan.state.sites[this.siteId] ?? noChoices;
  }

  private failWith =
    (words: string) =>
    (error: unknown): void => {
      toastFailure(error, words);
      this.plan.update({});
    };

  private followProducts({ id }: DaifaTeam): void {
    this.products.follow(
      String(id),
      () => fetchDaifaGiftsAndWrappers(id),
      (products) => this.plan.update(offer(this.plan.state, this.siteId, { products, haveProductsFailed: false })),
      (error) => {
        toastFailure(error, '获取小礼品和包装盒失败');
        this.plan.update(
          offer(this.plan.state, this.siteId, { products: noOffers.products, haveProductsFailed: true }),
        );
      },
    );
  }

  private followSendTypes({ id }: DaifaTeam): void {
    const { mode, lines } = this.plan.state;
    if (checkIsReceivedBySelf(mode)) return this.sendTypes.rest();
    return this.sendTypes.follow(
      String(id),
      () => fetchSendTypes(this.siteId, id, countPieces(lines)),
      this.takeSendTypes,
      this.failWith('获取发货方式失败'),
    );
  }

  private takeSendTypes = (sendTypes: SendType[]): void => {
    const { plan, siteId } = this;
    const preset = hasDefaultSendType(siteId) ? getDefaultSendType(sendTypes) : undefined;
    const sendType = sendTypes.find(({ val }) => val === this.choices.sendType?.val) ?? preset;
    plan.update({ ...offer(plan.state, siteId, { sendTypes }), ...choose(plan.state, siteId, { sendType }) });
  };

  private followCouriers(team: DaifaTeam, lines: readonly ConfirmGoods[]): void {
    const { mode, receiver } = this.plan.state;
    const isPickUp = checkIsReceivedBySelf(mode);
    if (!isPickUp && !receiver) return this.couriers.rest();
    return this.couriers.follow(
      JSON.stringify([team.id, mode, !isPickUp && receiver]),
      () => fetchCouriers(this.siteId, lines, team, mode, receiver),
      this.takeCouriers,
      (error) => {
        toastFailure(error, '获取运费模板失败');
        this.takeCouriers([]);
      },
    );
  }

  private takeCouriers = (couriers: PricedCourier[]): void => {
    const { plan, siteId } = this;
    const courier = couriers.find(({ id }) => id === this.choices.courier?.id) ?? defaultCourier(couriers);
    plan.update({ ...offer(plan.state, siteId, { couriers }), ...choose(plan.state, siteId, { courier }) });
  };
}
