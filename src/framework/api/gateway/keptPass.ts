import { secureStorage } from '../../../platform/storage';
import type { AccessTokenInfo } from './AccessToken';

const KEY = '@gatewaypass';

/** What a gateway told at the last start, and the next one needn't ask for: then the first goods are one answer away. */
export interface GatewayPass extends AccessTokenInfo {
  address: string;
  /** This phone's time minus the gateway's, in milliseconds. */
  offset: number;
}

/** Nothing where the phone keeps none of this gateway. Never fails. */
export const readPass = async (address: string): Promise<GatewayPass | undefined> => {
  try {
    const pass = JSON.parse((await secureStorage.get(KEY)) ?? 'null') as GatewayPass | null;
    return pass?.address === address ? pass : undefined;
  } catch (error) {
    console.warn('网关凭证读取失败', error);
    return undefined;
  }
};

export const keepPass = (pass: GatewayPass): void => {
  secureStorage.set(KEY, JSON.stringify(pass)).catch((error: unknown) => console.warn('网关凭证保存失败', error));
};
