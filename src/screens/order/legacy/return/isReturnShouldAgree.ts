import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';

/** Some teams, and all teams of some sites, must accept a return before it is sent. */
export const isReturnShouldAgree = (zdid?: number, teamId?: number): boolean => {
  const { site_ids = [], daifa_team_ids = [] } = Store.get(STATEKEYS.DICTIONARY)?.return_need_apply ?? {};
  return site_ids.includes(zdid ?? 0) || daifa_team_ids.map(String).includes(String(teamId));
};
