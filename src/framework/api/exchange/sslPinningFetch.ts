import { sendHttp } from '@/platform/http';
import type { HttpRequest } from '@/platform/http/types';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import type { FetchFunc } from './FetchFunc';

/** Pins by host name. An entry applies to its host and every subdomain. */
export type PinInfo = Readonly<Record<string, string | readonly string[]>>;

/**
 * Not pinned, because these must work with outdated pins: the clock, the access token, and the configuration that can
 * switch pinning off.
 */
const ApiWhiteList = ['/tool/now', 'gettoken', 'Tavo.temporary.app.config.get'];

/** The pins for a request, if there are any. One that goes without them to a pinned host stays apart from the others. */
export const pinsFor = (url: string, pkInfo: PinInfo = {}): Pick<HttpRequest, 'pins' | 'isApart'> => {
  const [, hostName, path = ''] = /^https?:\/\/([^/:?#]+)(.*)/i.exec(url) ?? [];
  if (!hostName) throw new Error('请求地址缺少主机');
  const host = `.${hostName.toLowerCase()}`;
  const pins = Object.entries(pkInfo).find(([domain]) => host.endsWith(`.${domain.toLowerCase()}`))?.[1];
  if (!pins || Store.get(STATEKEYS.DISABLE_SSL_VERIFY) === true) return {};
  if (ApiWhiteList.some((piece) => path.includes(piece))) return { isApart: true };
  return { pins: typeof pins === 'string' ? [pins] : pins };
};

export const sslPinningFetch =
  (pkInfo?: PinInfo): FetchFunc =>
  async (url, init) => {
    const answer = await sendHttp({ ...init, url, ...pinsFor(url, pkInfo) });
    return { ...answer, ok: [200, 201].includes(answer.status) };
  };
