import type { OrderRecord, PackageRecord } from '@/framework/api/records/order';
import { getAppCofigSync } from '@/framework/config/appConfig';
import { EOrderSource } from '@/framework/config/enums/orders';
import { checkIsMiaoShouOrder, checkIsSuperBossOrder, checkOrderIsPickBySelf } from '../orderChecks';
import { GOOD_TYPE_ALIAS, PACKAGE_STATUS } from '../orderStatus';

export interface PackageOfOrder {
  pkg: PackageRecord;
  order: OrderRecord;
}

/** Packages with more pieces may still be split, unless the platform trusts their buyer. */
const MAX_PIECES = 3;

const { MiaoShouKuaiShou, SourcePC, SourceAPP, TaoBaoBySG, XhsBySelf } = EOrderSource;
const ownSources: readonly string[] = [SourcePC, SourceAPP, TaoBaoBySG, XhsBySelf];

const isSupportedSource = (order: OrderRecord): boolean =>
  checkIsSuperBossOrder(order) ||
  (checkIsMiaoShouOrder(order) && order.source !== MiaoShouKuaiShou) ||
  ownSources.includes(order.source);

const countGoods = ({ sameType }: PackageRecord): number =>
  sameType
    .filter(({ goodsTypeAlias }) => goodsTypeAlias === GOOD_TYPE_ALIAS.good)
    .flatMap(({ detail }) => detail)
    .reduce((sum, { count }) => sum + (count || 0), 0);

/** Whether a waybill number can be ordered for a package before it is sent. */
export const checkSupportPreExpressNum = ({ pkg, order }: PackageOfOrder): boolean => {
  const { express, prepayAllowedUserIDs = [] } = getAppCofigSync();
  if (!express || (express.noPreExpressOrderSource ?? '').split(',').includes(order.source)) return false;
  const { expressNo, status, expressCompany, userID } = pkg;
  return (
    !checkOrderIsPickBySelf(order) &&
    !expressNo &&
    status === PACKAGE_STATUS.paid &&
    /通用面单|免邮/.test(expressCompany ?? '') &&
    (countGoods(pkg) <= MAX_PIECES || prepayAllowedUserIDs.map(String).includes(String(userID))) &&
    isSupportedSource(order)
  );
};
