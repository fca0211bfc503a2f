import { EShopService } from '../../framework/config/enums/goods';
import { checkIsNonRefundableShop } from '../item/tags';

interface Stall {
  serviceNum?: readonly (string | number)[] | null;
}

export const checkIsOnlyExchange = ({ serviceNum }: Stall): boolean =>
  serviceNum?.map(String).includes(String(EShopService.NO_RETURN_ONLY_EXCHANGE)) ?? false;

/** What a stall says that gives no money back. Whatever return rate it has doesn't hold then. */
export const getNoReturnLabel = (stall: Stall): string => {
  if (checkIsNonRefundableShop(stall)) return '不退不换';
  return checkIsOnlyExchange(stall) ? '不退只换' : '';
};
