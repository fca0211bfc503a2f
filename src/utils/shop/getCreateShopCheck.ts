import { ApiClient } from '@/framework/api/ApiClient';
import { normalizeAnswer } from '@/framework/api/exchange/normalizeAnswer';
import type { StallAudit, StoredShopApplication } from '@/framework/api/records/seller';
import { CREATE_SHOP_TYPE } from '@/framework/config/enums/goods';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';

/** The state of a stall application. A refused one is stored with its reason, to prefill the form. */
export const getCreateShopCheck = async (apply_id?: number): Promise<StallAudit | undefined> => {
  if (!apply_id) return undefined;
  try {
    const { data } = await ApiClient.seller.applyResult({ apply_id });
    if (!data || data.status === -1) return undefined;
    if (data.status === CREATE_SHOP_TYPE.failure) {
      const application = normalizeAnswer(JSON.parse(data.shop_info)) as StoredShopApplication;
      Store.update(STATEKEYS.USER_SHOP_DATA_FAILURE, { ...application, apply_id });
      Store.update(STATEKEYS.USER_SHOP_FAILURE_REASON, data.result);
    } else {
      Store.update(STATEKEYS.USER_SHOP_DATA_FAILURE, null);
    }
    return data.status;
  } catch (error) {
    console.log('店铺申请结果读取失败', error);
    return undefined;
  }
};
