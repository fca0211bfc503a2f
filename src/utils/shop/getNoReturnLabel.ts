import { EShopService } from '@/framework/config/enums/goods';
import { checkIsNonRefundableShop } from '../item/tags';

interface Stall {
  serviceNum?: readonly (string | number)[] | null;
}

export const checkIsOnlyExchange = ({ serviceNum }: Stall): boolean =>
  serviceNum?.map(String).includes(String(EShopService.NO_RETURN_ONLY_EXCHANGE)) ?? false;

/** The label of a stall that gives no refunds. Its return rate doesn't apply then. */
export const getNoReturnLabel = (stall: Stall): string => {
  if (checkIsNonRefundableShop(stall)) return '不退不换';
  return checkIsOnlyExchange(stall) ? '不退只换' : '';
};
