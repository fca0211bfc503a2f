import { Toast } from '../../../../components/overlay/Toast';
import type { DaifaTeam } from '../../../../framework/api/records/team';
import type { EReceivedMode } from '../../../../framework/config/enums/orderStatus';
import { linesBySite } from '../../../../utils/order/request/OrderDraft';
import { fetchDaifaTeams } from '../../../../utils/order/request/teamOffers';
import { siteName } from '../siteName';
import { KeyedLoad } from './KeyedLoad';
import { offer, type Plan } from './PlanState';
import { fetchQualityDefault, type IsCheckedByDefault } from './qualityChecks';
import { joinTeam } from './teamChoice';

type SiteTeams = [siteId: number, teams: DaifaTeam[]];

/** The teams that serve each site's goods, one of which gets them. */
export class TeamsLoad extends KeyedLoad {
  isCheckedByDefault: IsCheckedByDefault = () => false;
  private qualityDefault?: Promise<IsCheckedByDefault>;

  constructor(private readonly plan: Plan) {
    super();
  }

  followMode(mode: EReceivedMode, fail: (error: unknown) => void): void {
    this.qualityDefault ??= fetchQualityDefault();
    this.follow(mode, () => this.load(mode), this.take, fail);
  }

  private async load(mode: EReceivedMode): Promise<SiteTeams[]> {
    const sites = linesBySite(this.plan.state.lines).map(async ([siteId, lines]): Promise<SiteTeams> => [
      siteId,
      await fetchDaifaTeams(siteId, lines, mode),
    ]);
    const teams = await Promise.all(sites);
    this.isCheckedByDefault = (await this.qualityDefault) ?? this.isCheckedByDefault;
    return teams;
  }

  /** A team that has been chosen stays as long as it is offered; otherwise the first one serves. */
  private take = (offered: SiteTeams[]): void => {
    let next = this.plan.state;
    for (const [siteId, teams] of offered) {
      const current = next.sites[siteId]?.team;
      const team = teams.find(({ id }) => id === current?.id) ?? teams[0];
      next = { ...next, ...offer(next, siteId, { teams }) };
      if (!team || team.id !== current?.id)
        next = { ...next, ...joinTeam(next, siteId, team, this.isCheckedByDefault(siteId)) };
      if (!team) Toast.info(`${siteName(siteId)}站点下的商品暂无代发可选(建议分开下单)`, 2);
    }
    this.plan.update(next);
  };
}
