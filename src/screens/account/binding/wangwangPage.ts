import { buildConfig } from '@/framework/config/buildConfig';

const withoutScheme = (url: string): string => url.replace(/^https?:/i, '');

/** The platform's VIP site, where its binding page ends. */
export const isVipSite = (url: string): boolean => {
  const vip = withoutScheme(buildConfig.host.prod?.vip ?? '');
  return vip !== '' && `${withoutScheme(url)}/`.startsWith(`${vip}/`);
};

const decode = (url: string): string => {
  try {
    return decodeURI(url);
  } catch {
    return url;
  }
};

/** Why an account couldn't be linked, if the page's address says so. */
export const errorInUrl = (url: string): string | undefined => {
  const address = decode(url);
  if (!address.includes('已绑定')) return undefined;
  return /[?&]msg=([^&]*)/.exec(address)?.[1] || `绑定失败 ${address}`;
};
