import { ApiClient } from '@/framework/api/ApiClient';
import type { ConfirmGoods } from '@/framework/api/records/cart';
import type { DaifaTeam } from '@/framework/api/records/team';
import { getAppConfig } from '@/framework/config/appConfig';
import { ECreateOrderGoodsTag } from '@/framework/config/enums/goods';
import { checkShowGoodsQualityCheck } from '@/utils/order/orderChecks';
import { setDaifaCarGoodsTags } from '@/utils/order/orderTags';

/** Whether a site's goods are checked unless the buyer says otherwise. */
export type IsCheckedByDefault = (zdid: number) => boolean;

/** Follows the buyer's own setting, else the site's default. Never fails. */
export const fetchQualityDefault = async (): Promise<IsCheckedByDefault> => {
  const [userConfig, { noQcSite = [] }] = await Promise.all([
    ApiClient.order_commonv2.getUserConfig().catch(() => undefined),
    getAppConfig(),
  ]);
  const { status, qualityInspectionWeb } = userConfig?.data ?? {};
  if (status || qualityInspectionWeb) return () => status === 1 && qualityInspectionWeb === 1;
  return (zdid) => !noQcSite.includes(zdid);
};

export const tagLines = <Line extends ConfirmGoods>(lines: readonly Line[], tag: string, isOn: boolean): Line[] =>
  lines.map((line) => setDaifaCarGoodsTags(line, tag, isOn ? 'add' : 'delete'));

/** The lines for a newly chosen team. Without a preset, the buyer's own choices stay. */
export const presetChecks = (
  lines: readonly ConfirmGoods[],
  team: DaifaTeam | undefined,
  isPreset: boolean,
): ConfirmGoods[] => {
  if (!checkShowGoodsQualityCheck(team)) return tagLines(lines, ECreateOrderGoodsTag.CheckQuality, false);
  return isPreset ? tagLines(lines, ECreateOrderGoodsTag.CheckQuality, true) : [...lines];
};
