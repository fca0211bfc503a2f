import { ApiClient } from '../../../framework/api/ApiClient';
import type {
  ShopApplication,
  StallApplicationRow,
  StoredShopApplication,
} from '../../../framework/api/records/seller';
import { CREATE_SHOP_TYPE } from '../../../framework/config/enums/goods';
import { retryOnNetworkError } from '../../../utils/common/retryOnNetworkError';
import { sendOnce } from '../../../utils/common/sendOnce';

/** A rejected application doesn't count: it may be submitted again. */
const isSameStall =
  ({ area = [], dangkou_no, shop_name }: ShopApplication) =>
  (row: StallApplicationRow): boolean =>
    row.is_audited !== CREATE_SHOP_TYPE.failure &&
    row.zdid === area[0]?.id &&
    row.market_name === area[1]?.areaName &&
    row.floor_name === area[2]?.areaName &&
    row.dangkou_no.trim() === dangkou_no.trim() &&
    row.shop_name.trim() === shop_name.trim();

/** If these fields are stored as sent, the correction has arrived; another phone's would differ. */
const resubmittedFields = [
  'floor_id',
  'address',
  'dangkou_no',
  'shop_name',
  'contact_name',
  'contact_phone',
  'phone',
] as const;

const isResubmitted = async (application: ShopApplication, apply_id: number): Promise<boolean> => {
  const { status, shop_info } = (await ApiClient.seller.applyResult({ apply_id })).data;
  if (status !== CREATE_SHOP_TYPE.checking && status !== CREATE_SHOP_TYPE.success) return false;
  const stored = JSON.parse(shop_info) as StoredShopApplication;
  return resubmittedFields.every((field) => String(stored[field]) === String(application[field]));
};

/**
 * Submits an application, or corrects the rejected one with the given id. The platform accepts duplicates, so it is
 * checked first whether another phone has already submitted it.
 */
export const submitApplication = async (application: ShopApplication, apply_id?: number): Promise<void> => {
  const isSubmitted = async (): Promise<boolean> =>
    apply_id
      ? isResubmitted(application, apply_id)
      : (await ApiClient.seller.shopAll({ is_newest: 1 })).data.some(isSameStall(application));
  if (await retryOnNetworkError(isSubmitted)) return;
  const { area = [], dangkou_no } = application;
  await sendOnce<unknown>(
    () =>
      apply_id
        ? ApiClient.seller.updateShopApply({ ...application, apply_id })
        : ApiClient.seller.createShop(application),
    isSubmitted,
    `apply for stall ${apply_id ?? ''} ${area.map(({ id }) => id).join()} ${dangkou_no}`,
  )();
};
