import { secureStorage } from '@/platform/storage';
import type { AccessTokenInfo } from './AccessToken';

const KEY = '@gatewaypass';

/** Token and clock offset of the last start: with them, the first request of the next one can be sent at once. */
export interface GatewayCredentials extends AccessTokenInfo {
  address: string;
  /** This phone's time minus the gateway's, in milliseconds. */
  offset: number;
}

/** Undefined if none are stored for this gateway. Never fails. */
export const readCredentials = async (address: string): Promise<GatewayCredentials | undefined> => {
  try {
    const pass = JSON.parse((await secureStorage.get(KEY)) ?? 'null') as GatewayCredentials | null;
    return pass?.address === address ? pass : undefined;
  } catch (error) {
    console.warn('网关凭证读取失败', error);
    return undefined;
  }
};

export const saveCredentials = (pass: GatewayCredentials): void => {
  secureStorage.set(KEY, JSON.stringify(pass)).catch((error: unknown) => console.warn('网关凭证保存失败', error));
};
