import { teamsFor } from '../world/teams';
import type { Answers } from './answer';

export const warehouse: Answers<'warehouse'> = {
  getTeams: (world, { zdid, mustMarkerIDs }) => ({
    items: teamsFor(world, Number(zdid), mustMarkerIDs).map(({ record }) => record),
  }),
};
