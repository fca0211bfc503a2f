/**
 * What differs from build to build. Each value comes from an environment variable at build time (`.env.example`
 * lists them with their meaning); left out, the app talks to the sandbox. Expo puts the values in only where the
 * variable is written out in full.
 */
const readSetting = (value: string | undefined, fallback = ''): string => value?.trim() || fallback;

/** "name=value;name=value" */
const parseList = (text: string): [name: string, value: string][] =>
  text
    .split(';')
    .filter(Boolean)
    .map((entry) => {
      const [name = '', value = ''] = entry.split(/=(.*)/s);
      return [name.trim(), value.trim()];
    });

/** "host=pin,pin;host=pin" */
const parsePins = (text: string): Record<string, string[]> =>
  Object.fromEntries(parseList(text).map(([host, pins]) => [host, pins.split(',')]));

export const settings = {
  env: readSetting(process.env.EXPO_PUBLIC_ENV, process.env.NODE_ENV === 'development' ? 'development' : 'production'),
  buildTime: readSetting(process.env.EXPO_PUBLIC_BUILD_TIME),

  /** Port of a sandbox on the machine that serves the app; empty when the app's own server plays it. */
  sandboxPort: readSetting(process.env.EXPO_PUBLIC_SANDBOX_PORT),
  gatewayAddress: readSetting(process.env.EXPO_PUBLIC_GATEWAY),
  spareGatewayAddress: readSetting(process.env.EXPO_PUBLIC_GATEWAY_SPARE),
  /** Base addresses by service: "api=https://…;seller=https://…". */
  hosts: readSetting(process.env.EXPO_PUBLIC_HOSTS),
  pins: parsePins(readSetting(process.env.EXPO_PUBLIC_PINS)),

  gatewayKey: readSetting(process.env.EXPO_PUBLIC_GATEWAY_KEY, 'tavohome'),
  gatewayAppId: readSetting(process.env.EXPO_PUBLIC_GATEWAY_APP_ID, 'sandbox'),
  /** Enciphered with the gateway key; the default is the sandbox's own. */
  gatewayAppSecret: readSetting(
    process.env.EXPO_PUBLIC_GATEWAY_APP_SECRET,
    'U2FsdGVkX18cs04L8aO60gVQlXT9NsEclQvEXWklIO8=',
  ),
  /** The four characters between the pieces of a signature, and the word that the token request signs. */
  signatureSeparators: readSetting(process.env.EXPO_PUBLIC_SIGNATURE_SEPARATORS, '!@#$'),
  tokenWord: readSetting(process.env.EXPO_PUBLIC_TOKEN_WORD, 'getaccesstoken'),
  rsaPublicKey: readSetting(process.env.EXPO_PUBLIC_RSA_PUBLIC_KEY),

  /** The platform's web pages: news and documents, the mobile shop, the main site and its pages for the app. */
  newsHost: readSetting(process.env.EXPO_PUBLIC_NEWS_HOST),
  mobileHost: readSetting(process.env.EXPO_PUBLIC_MOBILE_HOST),
  webHost: readSetting(process.env.EXPO_PUBLIC_WEB_HOST),
  h5Host: readSetting(process.env.EXPO_PUBLIC_H5_HOST),
  /** Every domain, with its subdomains, whose pages count as the platform's own: "one.com;one.cn". */
  platformDomains: readSetting(process.env.EXPO_PUBLIC_PLATFORM_DOMAINS).split(';').filter(Boolean),
  /** The same for the firms whose pages the app works with: sign-in, upload tools, customer service. */
  partnerDomains: readSetting(process.env.EXPO_PUBLIC_PARTNER_DOMAINS).split(';').filter(Boolean),
  /** The site that offers the app itself; a link to it opens nothing in the app. */
  downloadHost: readSetting(process.env.EXPO_PUBLIC_DOWNLOAD_HOST),
  /** The operator's customer service, and the form of an outside service that takes opinions about the app. */
  serviceQQ: readSetting(process.env.EXPO_PUBLIC_SERVICE_QQ, '800000000'),
  servicePhone: readSetting(process.env.EXPO_PUBLIC_SERVICE_PHONE, '020-81234567'),
  feedbackForm: readSetting(process.env.EXPO_PUBLIC_FEEDBACK_FORM),
  /** The operator's registration: filing number, span of years, web address, rights; and the site of the register. */
  legalLines: readSetting(
    process.env.EXPO_PUBLIC_LEGAL_LINES,
    '粤ICP备00000000号;版权所有 2013-2026;Tavo网 [tavo.test];保留所有权利',
  ).split(';'),
  filingSite: readSetting(process.env.EXPO_PUBLIC_FILING_SITE, 'https://beian.miit.gov.cn/'),
  /** Nine characters that the digest of copied support lines is made with. */
  supportWord: readSetting(process.env.EXPO_PUBLIC_SUPPORT_WORD, 'tavo-help'),
  /** A public site that tracks parcels. */
  expressSite: readSetting(process.env.EXPO_PUBLIC_EXPRESS_SITE),
  /** The service that gives out waybill numbers. */
  waybillHost: readSetting(process.env.EXPO_PUBLIC_WAYBILL_HOST),
  /** The form by which factories join, at an outside form service. */
  factoryForm: readSetting(process.env.EXPO_PUBLIC_FACTORY_FORM),
  /** The pages of the upload tool 超级店长. */
  superBossHost: readSetting(process.env.EXPO_PUBLIC_SUPER_BOSS_HOST),
  /** The picture of a shared link that has none of its own. */
  shareLogo: readSetting(process.env.EXPO_PUBLIC_SHARE_LOGO),
  /** Host words of the two families of picture hosts: the marketplace's, and what follows the number in "img12…". */
  marketplaceImageHost: readSetting(process.env.EXPO_PUBLIC_MARKETPLACE_IMAGE_HOST),
  numberedImageHost: readSetting(process.env.EXPO_PUBLIC_NUMBERED_IMAGE_HOST),
  /** The platform's own picture servers, which its search by picture can read: "one.com;two.com". */
  imageHosts: readSetting(process.env.EXPO_PUBLIC_IMAGE_HOSTS).split(';').filter(Boolean),
  ossEndpoint: readSetting(process.env.EXPO_PUBLIC_OSS_ENDPOINT),
  universalLink: readSetting(process.env.EXPO_PUBLIC_UNIVERSAL_LINK),

  wechatAppId: readSetting(process.env.EXPO_PUBLIC_WECHAT_APP_ID),
  wechatAppSecret: readSetting(process.env.EXPO_PUBLIC_WECHAT_APP_SECRET),
  /** WeChat's open platform. */
  wechatApi: readSetting(process.env.EXPO_PUBLIC_WECHAT_API),
  /** Where customer services live that only WeChat itself can open. */
  wechatServiceHost: readSetting(process.env.EXPO_PUBLIC_WECHAT_SERVICE_HOST),
  /** The two mini programs, by their original ids. */
  findStyleApplet: readSetting(process.env.EXPO_PUBLIC_FIND_STYLE_APPLET),
  buyerShowApplet: readSetting(process.env.EXPO_PUBLIC_BUYER_SHOW_APPLET),
  /** The share SDK has one key for each kind of phone. */
  umengIosKey: readSetting(process.env.EXPO_PUBLIC_UMENG_IOS_KEY),
  umengAndroidKey: readSetting(process.env.EXPO_PUBLIC_UMENG_ANDROID_KEY),
  qqAppId: readSetting(process.env.EXPO_PUBLIC_QQ_APP_ID),
  qqAppKey: readSetting(process.env.EXPO_PUBLIC_QQ_APP_KEY),
  weiboAppKey: readSetting(process.env.EXPO_PUBLIC_WEIBO_APP_KEY),
  weiboAppSecret: readSetting(process.env.EXPO_PUBLIC_WEIBO_APP_SECRET),

  /** Outside services that tell the phone's public address: "ipip=https://…;ipsb=…;aws=…;cloudflare=…". */
  ipServices: Object.fromEntries(parseList(readSetting(process.env.EXPO_PUBLIC_IP_SERVICES))) as Record<string, string>,
};
