import { isInAppConfig } from '@/framework/config/isInAppConfig';

/** The item number as it is shown, without the codes that some stalls put in front. */
export const machiningSpecialShopItemNo = (goods: { sid?: number; item_no?: number | string | null }): string => {
  const itemNo = String(goods.item_no ?? '');
  return isInAppConfig('shopForSpecialItemNo', goods.sid) ? itemNo.slice(itemNo.lastIndexOf('-') + 1) : itemNo;
};
