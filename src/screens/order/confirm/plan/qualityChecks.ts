import { ApiClient } from '../../../../framework/api/ApiClient';
import type { ConfirmGoods } from '../../../../framework/api/records/cart';
import type { DaifaTeam } from '../../../../framework/api/records/team';
import { getAppConfig } from '../../../../framework/config/appConfig';
import { ECreateOrderGoodsTag } from '../../../../framework/config/enums/goods';
import { checkShowGoodsQualityCheck } from '../../../../utils/order/orderChecks';
import { setDaifaCarGoodsTags } from '../../../../utils/order/orderTags';

/** Whether a site's goods are checked unless the buyer says otherwise. */
export type IsCheckedByDefault = (siteId: number) => boolean;

/** By the buyer's own setting, else by the site's custom. Never fails. */
export const fetchQualityDefault = async (): Promise<IsCheckedByDefault> => {
  const [own, { noQcSite = [] }] = await Promise.all([
    ApiClient.order_commonv2.getUserConfig().catch(() => undefined),
    getAppConfig(),
  ]);
  const { status, qualityInspectionWeb } = own?.data ?? {};
  if (status || qualityInspectionWeb) return () => status === 1 && qualityInspectionWeb === 1;
  return (siteId) => !noQcSite.includes(siteId);
};

export const tagLines = <Line extends ConfirmGoods>(lines: readonly Line[], tag: string, isOn: boolean): Line[] =>
  lines.map((line) => setDaifaCarGoodsTags(line, tag, isOn ? 'add' : 'delete'));

/** The lines as a newly chosen team takes them. Where nothing is preset, the buyer's own marks stay. */
export const presetChecks = (
  lines: readonly ConfirmGoods[],
  team: DaifaTeam | undefined,
  isPreset: boolean,
): ConfirmGoods[] => {
  if (!checkShowGoodsQualityCheck(team)) return tagLines(lines, ECreateOrderGoodsTag.CheckQuality, false);
  return isPreset ? tagLines(lines, ECreateOrderGoodsTag.CheckQuality, true) : [...lines];
};
