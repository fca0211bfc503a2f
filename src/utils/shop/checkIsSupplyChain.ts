import { EShopService } from '@/framework/config/enums/goods';

const SUPPLYCHAIN = String(EShopService.SUPPLYCHAIN);

/** Whether a list of service ids contains that of supply-chain stalls. Lists send the ids as texts. */
export const checkIsSupplyChain = (serviceNum: string | readonly (string | number)[] = ''): boolean =>
  (typeof serviceNum === 'string' ? serviceNum.split(',') : serviceNum).includes(SUPPLYCHAIN);
