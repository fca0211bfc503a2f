import type { CourierTemplate, WaybillConfig } from '../../../framework/api/records/appConfig';
import type { OrderRecord } from '../../../framework/api/records/order';
import { checkIsPostageFree } from '../../item/tags';
import { GOOD_TYPE_ALIAS } from '../orderStatus';

type Order = Pick<OrderRecord, 'siteID' | 'serviceTeamID' | 'expressCompanyName' | 'pkgs'>;

const lists = (ids: string | undefined, id: number): boolean => (ids ?? '').split(',').includes(String(id));

/** Some stalls send what is free of postage with a courier of their own: only for packages with nothing else. */
const stallCourier = ({ pkgs }: Order, packageId: string, config: WaybillConfig): string | undefined => {
  const lines = pkgs
    .find(({ id }) => String(id) === String(packageId))
    ?.sameType.filter(({ goodsTypeAlias }) => goodsTypeAlias === GOOD_TYPE_ALIAS.good);
  const pieces = (lines ?? []).flatMap(({ shopID, detail }) => detail.map(({ tag }) => ({ shopID, tags: tag })));
  const [first] = pieces;
  if (!first || !pieces.every((piece) => checkIsPostageFree(piece) && piece.shopID === first.shopID)) return undefined;
  return config.expressForShop?.find(({ sid }) => sid === first.shopID)?.name;
};

/** The account that prints the waybill of a package. */
export const chooseTemplate = (order: Order, packageId: string, config: WaybillConfig): CourierTemplate | undefined => {
  const { siteID, serviceTeamID, expressCompanyName } = order;
  const served = (config.expressVOSK ?? []).filter(
    ({ supportSites, supportDaifaTeams }) => lists(supportSites, siteID) && lists(supportDaifaTeams, serviceTeamID),
  );
  if (!expressCompanyName.includes('免邮')) return served.find(({ name = '' }) => expressCompanyName.includes(name));
  const own = stallCourier(order, packageId, config);
  return served.find(({ name, isDefault }) => (own ? name === own : isDefault === 1));
};
