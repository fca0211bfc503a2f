import { EShopService } from '../../framework/config/enums/goods';

const SUPPLYCHAIN = String(EShopService.SUPPLYCHAIN);

/** Whether bare service ids name a supply-chain stall. Lists carry them as texts. */
export const checkIsSupplyChain = (serviceNum: string | readonly (string | number)[] = ''): boolean =>
  (typeof serviceNum === 'string' ? serviceNum.split(',') : serviceNum).includes(SUPPLYCHAIN);
