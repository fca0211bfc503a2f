const DOMAIN = 'tavo.test';

/** The platform's sites by the settings that name them, with the sandbox's folder that stands for each. */
const sites = {
  GATEWAY: '/v5',
  GATEWAY_SPARE: '/v5',
  NEWS_HOST: '/pages',
  MOBILE_HOST: '/pages',
  WEB_HOST: '/pages',
  H5_HOST: '/pages',
  DOWNLOAD_HOST: '/pages/app',
  SUPER_BOSS_HOST: '/pages/superboss',
  WAYBILL_HOST: '/outside/kdniao',
  WECHAT_API: '/outside/wechat',
};
const plainServices = ['api', 'seller', 'vip', 'kouling', 'taobaoorder', 'xiaohongshu'];
const STORAGE = 'oss-cn-shenzhen';
const labelOf = (setting) => setting.toLowerCase().replaceAll('_', '-');
const addressOf = (label) => `https://${label}.${DOMAIN}`;

/** Where the platform's answers find its pictures, videos, pages and sockets. */
export const FILES = addressOf('files');

const folders = new Map([
  ...Object.entries(sites).map(([setting, folder]) => [labelOf(setting), folder]),
  ...plainServices.map((service) => [service, `/${service}`]),
  [STORAGE, '/outside/oss'],
  ['files', ''],
]);

/** Each service has a host of its own, as on the real platform. */
export const hostSettings = {
  ...Object.fromEntries(Object.keys(sites).map((name) => [`EXPO_PUBLIC_${name}`, addressOf(labelOf(name))])),
  EXPO_PUBLIC_HOSTS: plainServices.map((service) => `${service}=${addressOf(service)}`).join(';'),
  EXPO_PUBLIC_PLATFORM_DOMAINS: DOMAIN,
  EXPO_PUBLIC_OSS_ENDPOINT: `${STORAGE}.${DOMAIN}`,
  EXPO_PUBLIC_SHARE_LOGO: `${FILES}/pictures/marks/Tavo/D9152B.png`,
  EXPO_PUBLIC_MARKETPLACE_IMAGE_HOST: `files.${DOMAIN}`,
  EXPO_PUBLIC_IMAGE_HOSTS: `files.${DOMAIN}`,
};

/** The address with the sandbox's path; undefined if none of the services has this host. */
export const toSandbox = (address) => {
  const url = new URL(address);
  const folder = url.hostname.endsWith(`.${DOMAIN}`) ? folders.get(url.hostname.split('.').at(-3)) : undefined;
  if (folder === undefined) return undefined;
  url.pathname = folder + url.pathname;
  return url;
};
