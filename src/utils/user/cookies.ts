import { Toast } from '@/components/overlay/Toast';
import type { UserInfo } from '@/framework/api/records/user';
import { settings } from '@/framework/config/settings';
import { Request } from '@/framework/session/Request';
import { cookieStore } from '@/platform/cookies';
import { friendlyTipsForError } from '../common/friendlyTipsForError';
import { siteAddress, type Site } from '../links/platformSites';

/** A site is available over http and https. */
const originsOf = (site: Site): string[] => {
  const [, host = ''] = /^https?:\/\/([^/]+)/.exec(siteAddress(site)) ?? [];
  return [`http://${host}`, `https://${host}`];
};

/** Changes run one after the other: clearing the old user's cookies must not delete the next user's. */
let queue: Promise<void> = Promise.resolve();

const enqueue = (work: () => Promise<void>): Promise<void> => (queue = queue.then(work));

const setCookie = (sites: Site[], name: string, value: string, domain?: string): Promise<void> =>
  enqueue(async () => {
    try {
      for (const origin of sites.flatMap(originsOf)) await cookieStore.set(origin, name, value, domain);
    } catch (error) {
      Toast.fail(friendlyTipsForError(error, '设置Cookies失败'));
    }
  });

/** Sets the cookies that sign the user in to the platform's web pages. */
export const updateCookies = ({ id }: UserInfo): Promise<void> =>
  setCookie(['webHost', 'h5Host'], 'seller-userId', String(id ?? ''));

/** Sets the cookie that selects the environment of the platform's mobile pages. */
export const setWebviewEnvTag = async (env: string): Promise<void> => {
  if (env) await setCookie(['mobileHost'], 'fe_env_tag', env);
};

/** ".example.com" for the platform's main site at "www.example.com"; undefined for the sandbox, which has no domain. */
const mainDomain = (): string | undefined => {
  const [origin = ''] = originsOf('webHost');
  const host = origin.replace(/^http:\/\//, '').replace(/:\d+$/, '');
  const domain = settings.platformDomains.find((name) => host === name || host.endsWith(`.${name}`));
  return domain && `.${domain}`;
};

/** Signs the user in to the pages of the platform's main site, and with `isForAll` to those of all sites beside it. */
export const shareUserToken = async (isForAll: boolean): Promise<void> => {
  const token = Request.iSession?.jwt;
  if (token) await setCookie(['webHost'], 'tavovosk_user_token', token, isForAll ? mainDomain() : undefined);
};

export const clearCookies = (): Promise<void> =>
  enqueue(() => cookieStore.clearAll().catch((error: unknown) => console.warn('清除Cookies失败', error)));
