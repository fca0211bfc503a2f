import { sendHttp } from '../../../platform/http';
import { Store } from '../../store/Store';
import { STATEKEYS } from '../../store/stateKeys';
import type { FetchFunc } from './FetchFunc';

/** Pins by host name. An entry applies to its host and every subdomain. */
export type PinInfo = Readonly<Record<string, string | readonly string[]>>;

/**
 * Not pinned, because these must work with outdated pins: the clock, the access token, and the configuration that can
 * switch pinning off.
 */
const ApiWhiteList = ['/tool/now', 'gettoken', 'Tavo.temporary.app.config.get'];

/** The pins for a request, if there are any. */
export const pinsFor = (url: string, pkInfo: PinInfo = {}): readonly string[] | undefined => {
  const [, hostName, path = ''] = /^https?:\/\/([^/:?#]+)(.*)/i.exec(url) ?? [];
  if (!hostName) throw new Error('请求地址缺少主机');
  if (Store.get(STATEKEYS.DISABLE_SSL_VERIFY) === true || ApiWhiteList.some((piece) => path.includes(piece))) return;
  const host = `.${hostName.toLowerCase()}`;
  const pins = Object.entries(pkInfo).find(([domain]) => host.endsWith(`.${domain.toLowerCase()}`))?.[1];
  return typeof pins === 'string' ? [pins] : pins;
};

export const sslPinningFetch =
  (pkInfo?: PinInfo): FetchFunc =>
  async (url, init) => {
    const answer = await sendHttp({ ...init, url, pins: pinsFor(url, pkInfo) });
    return { ...answer, ok: [200, 201].includes(answer.status) };
  };
