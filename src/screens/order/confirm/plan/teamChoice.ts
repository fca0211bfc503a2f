import type { ConfirmGoods } from '../../../../framework/api/records/cart';
import type { DaifaTeam } from '../../../../framework/api/records/team';
import type { SenderDetail } from '../../../../utils/order/request/SenderDetail';
import { ECreateOrderGoodsTag } from '../../../../framework/config/enums/goods';
import { noChoices, type SiteChoices } from '../../../../utils/order/request/OrderDraft';
import { choose, noOffers, offer, type PlanState } from './PlanState';
import { presetChecks, tagLines } from './qualityChecks';

/** Goods are sent in the team's name unless the buyer gives another. */
export const defaultSender = (team: DaifaTeam | undefined): SenderDetail | undefined =>
  team && { id: String(team.id), name: team.returnContact, mobile: team.returnPhone, address: team.returnAddress };

/** A new team has its own gifts, boxes and couriers. A sender that the buyer has chosen stays. */
const withTeam = (choices: SiteChoices, team: DaifaTeam | undefined): SiteChoices => {
  const { sender, sendType, mark } = choices;
  const isTeamsOwn = !sender || sender.id === String(choices.team?.id);
  return { ...noChoices, team, sender: isTeamsOwn ? defaultSender(team) : sender, sendType, mark };
};

/** Gives a site's goods to a team, with the services that are usual there. */
export const joinTeam = (
  state: PlanState,
  siteId: number,
  team: DaifaTeam | undefined,
  isChecked: boolean,
): Partial<PlanState> => {
  const isOfSite = (line: ConfirmGoods): boolean => line.siteID === siteId;
  const serve = (line: ConfirmGoods): ConfirmGoods[] =>
    tagLines(presetChecks([line], team, isChecked), ECreateOrderGoodsTag.VideoInDetail, false);
  return {
    lines: state.lines.flatMap((line) => (isOfSite(line) ? serve(line) : line)),
    ...choose(state, siteId, { courier: undefined, ...withTeam(state.sites[siteId] ?? noChoices, team) }),
    ...offer(state, siteId, { couriers: [], products: noOffers.products }),
  };
};
