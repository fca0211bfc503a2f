import { ApiClient } from '@/framework/api/ApiClient';
import { orFallback } from '../common/orFallback';

/** Whether a site charges no dropship fee at present. */
export const fetchIsFreeFee = async (zdid?: number): Promise<boolean> =>
  Boolean(zdid && (await ApiClient.temporary.isFreeFee({ siteID: zdid })).data?.is_free);

/** The same; false when it can't be loaded. */
export const getIsFreeFee = (zdid?: number): Promise<boolean> => orFallback(fetchIsFreeFee(zdid), false);
