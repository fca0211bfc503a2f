import type { CourierTemplate, WaybillConfig } from '@/framework/api/records/appConfig';
import type { OrderRecord } from '@/framework/api/records/order';
import { checkIsPostageFree } from '@/utils/item/tags';
import { GOOD_TYPE_ALIAS } from '../orderStatus';

type Order = Pick<OrderRecord, 'siteID' | 'serviceTeamID' | 'expressCompanyName' | 'pkgs'>;

const includesId = (ids: string | undefined, id: number): boolean => (ids ?? '').split(',').includes(String(id));

/** Some stalls use their own courier for goods with free postage, if the package contains nothing else. */
const stallCourier = ({ pkgs }: Order, packageId: string, config: WaybillConfig): string | undefined => {
  const lines = pkgs
    .find(({ id }) => id === packageId)
    ?.sameType.filter(({ goodsTypeAlias }) => goodsTypeAlias === GOOD_TYPE_ALIAS.good);
  const pieces = (lines ?? []).flatMap(({ shopID, detail }) => detail.map(({ tag }) => ({ shopID, tags: tag })));
  const [first] = pieces;
  if (!first || !pieces.every((piece) => checkIsPostageFree(piece) && piece.shopID === first.shopID)) return undefined;
  return config.expressForShop?.find(({ sid }) => sid === first.shopID)?.name;
};

/** The courier account that a package's waybill is ordered from. */
export const chooseTemplate = (order: Order, packageId: string, config: WaybillConfig): CourierTemplate | undefined => {
  const { siteID, serviceTeamID, expressCompanyName } = order;
  const supported = (config.expressVOSK ?? []).filter(
    ({ supportSites, supportDaifaTeams }) =>
      includesId(supportSites, siteID) && includesId(supportDaifaTeams, serviceTeamID),
  );
  if (!expressCompanyName.includes('免邮')) return supported.find(({ name = '' }) => expressCompanyName.includes(name));
  const stallCourierName = stallCourier(order, packageId, config);
  return supported.find(({ name, isDefault }) => (stallCourierName ? name === stallCourierName : isDefault === 1));
};
