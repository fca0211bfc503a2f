const services = ['api', 'seller', 'vip', 'kouling', 'taobaoorder', 'xiaohongshu'];

/**
 * What a build for the sandbox has in place of some settings, whose names these are without "EXPO_PUBLIC_". No build for
 * the real platform contains them.
 */
export const sandboxSettings = (sandbox: string) => ({
  HOSTS: services.map((service) => `${service}=${sandbox}/${service}`).join(';'),
  GATEWAY_KEY: 'tavohome',
  GATEWAY_APP_ID: 'sandbox',
  GATEWAY_APP_SECRET: 'U2FsdGVkX18cs04L8aO60gVQlXT9NsEclQvEXWklIO8=',
  SIGNATURE_SEPARATORS: '!@#$',
  TOKEN_WORD: 'getaccesstoken',
  NEWS_HOST: `${sandbox}/pages`,
  MOBILE_HOST: `${sandbox}/pages`,
  WEB_HOST: `${sandbox}/pages`,
  H5_HOST: `${sandbox}/pages`,
  DOWNLOAD_HOST: `${sandbox}/pages/app`,
  WAYBILL_HOST: `${sandbox}/outside/kdniao`,
  SERVICE_QQ: '800000000',
  SERVICE_PHONE: '020-81234567',
  LEGAL_LINES: '粤ICP备00000000号;版权所有 2013-2026;Tavo网 [tavo.test];保留所有权利',
  SUPPORT_WORD: 'tavo-help',
  SUPER_BOSS_HOST: `${sandbox}/pages/superboss`,
  SHARE_LOGO: `${sandbox}/pictures/marks/Tavo/D9152B.png`,
  MARKETPLACE_IMAGE_HOST: sandbox.split('/')[2] ?? '',
  WECHAT_API: `${sandbox}/outside/wechat`,
});
