import type { LegacyOrder } from './LegacyOrder';

/** Who wants to be asked before goods of an older order are sent back, as the platform's dictionary tells it. */
export const returnLeave = { site_ids: [48], daifa_team_ids: ['421'] };

export const needsLeave = ({ zdid, team }: LegacyOrder): boolean =>
  returnLeave.site_ids.includes(zdid) || returnLeave.daifa_team_ids.includes(String(team?.record.id));
