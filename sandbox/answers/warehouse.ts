import { findTeam, teamsFor } from '../world/teams';
import { refuse } from '../world/refuse';
import {
  boxesOf,
  couriersOf,
  discountedCouriersOf,
  freeCouriersOf,
  giftsOf,
  postageOf,
} from '../world/trade/teamOffers';
import { type Answers } from './answer';
import { afterSale } from './afterSale';
import { goodsStock } from './goods/goodsStock';

const FREE = 2;

export const warehouse: Answers<'warehouse'> = {
  ...afterSale,
  ...goodsStock,

  getTeams: (world, { zdid, mustMarkerIDs }) => ({
    items: teamsFor(world, zdid, mustMarkerIDs).map(({ record }) => record),
  }),
  getTeam: (world, { id = '' }) => (findTeam(world, id) ?? refuse('代发团队不存在')).record,
  getTeamProducts: (world, { serviceTeamID, type }) => {
    const team = findTeam(world, serviceTeamID);
    if (!team) return { items: [] };
    return { items: type === 'gift' ? giftsOf(team) : boxesOf(team) };
  },
  getPostageTemplates: (world, { teamID, activityID, type }) => {
    const team = findTeam(world, teamID);
    if (!team) return { items: [] };
    if (type === FREE) return { items: freeCouriersOf(team) };
    return { items: activityID === '1' ? discountedCouriersOf(team) : couriersOf(team) };
  },
  calculatePostage: (world, { items }) => ({
    items: items.map(({ serviceTeamID, expressIDs, provinceID }) => ({
      serviceTeamID,
      postages: expressIDs.map((id) => ({ templateID: id, fee: postageOf(world, { id }, provinceID) })),
    })),
  }),
};
