import { ApiClient } from '@/framework/api/ApiClient';
import type { ExpressTrackInfo } from '@/framework/api/records/express';
import type { PackageRecord } from '@/framework/api/records/order';

/** Undefined for a package without a waybill number. */
export const fetchTracking = async (pkg?: PackageRecord): Promise<ExpressTrackInfo | undefined> => {
  if (!pkg?.expressNo) return undefined;
  const { data } = await ApiClient.orderv2.getExpressInfoByPkg({ packageID: pkg.id });
  return data;
};
