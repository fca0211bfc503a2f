import { ApiClient } from '../../framework/api/ApiClient';
import { orFallback } from '../common/orFallback';

/** Whether a site charges no dropship fee at present. */
export const fetchIsFreeFee = async (siteID?: number): Promise<boolean> =>
  Boolean(siteID && (await ApiClient.temporary.isFreeFee({ siteID })).data?.is_free);

/** The same; false when it can't be loaded. */
export const getIsFreeFee = (siteID?: number): Promise<boolean> => orFallback(fetchIsFreeFee(siteID), false);
