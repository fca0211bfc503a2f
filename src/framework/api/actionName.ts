/** Services behind the gateway; every other service has a host of its own. */
const gatewayServices = new Set(
  [
    'api aggregate passport passportv2 goods goodsv2 esgoods goodsvideo goodsbrowsing goodsqrcode shop msg adc',
    'agencyorder agencywarehouse agencyshop pay payext identityauth express tusou live greentext favourite operation',
    'terminal onekey adpromote advertv2 shopdata goodsrecommend factory imagesearch imagesearchv3 viewshop',
    'goodssharelog shoprank esshop temporary category goodsstat user superboss onekeyv2 userjob viewsks',
    'agencyselfpickup regulations im external4shop market miaoshou usersetting',
  ]
    .join(' ')
    .split(' '),
);

/** "/v/get?host=shop" names the service `shop`; without a host it is `api`. */
const serviceOf = (url: string): string => url.split(/\?host=/i)[1] || 'api';

export const shouldRedirectToGateway = (url: string): boolean => gatewayServices.has(serviceOf(url));

/** The gateway's name for a URL: "/v/get?host=shop" is "Tavo.shop.v.get". Query parameters in the path are kept. */
export const apiParser = (url: string): string => {
  const [path = ''] = url.split(/\?host=/i);
  return `Tavo.${serviceOf(url)}.${path.split('/').filter(Boolean).join('.')}`;
};
