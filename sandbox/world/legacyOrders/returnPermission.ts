import type { LegacyOrder } from './LegacyOrder';

/** Sites and teams that must agree before goods of an older order are sent back, as the dictionary lists them. */
export const returnPermission = { site_ids: [48], daifa_team_ids: ['421'] };

export const needsReturnPermission = ({ zdid, team }: LegacyOrder): boolean =>
  returnPermission.site_ids.includes(zdid) || returnPermission.daifa_team_ids.includes(String(team?.record.id));
