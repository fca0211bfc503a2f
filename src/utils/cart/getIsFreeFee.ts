import { ApiClient } from '../../framework/api/ApiClient';

/** Whether a site charges no dropship fee at present. */
export const getIsFreeFee = async (site?: number): Promise<boolean> => {
  if (!site) return false;
  try {
    const { data } = await ApiClient.temporary.isFreeFee({ siteID: site });
    return data?.is_free ?? false;
  } catch (error) {
    console.log('代发费活动读取失败', error);
    return false;
  }
};
