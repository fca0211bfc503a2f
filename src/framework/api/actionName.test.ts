import { expect, it } from 'vitest';
import { apiParser, shouldRedirectToGateway } from './actionName';
import { signatureOf } from './gateway/signature';

it.each([
  ['/advert/index-banner', 'Tavo.api.advert.index-banner'],
  ['/site/list?v=1', 'Tavo.api.site.list?v=1'],
  ['/daifa/discount/shop?host=api', 'Tavo.api.daifa.discount.shop'],
  ['/v/get?host=esgoods', 'Tavo.esgoods.v.get'],
  ['v.get?host=shop', 'Tavo.shop.v.get'],
  ['goods/browse?host=goodsbrowsing', 'Tavo.goodsbrowsing.goods.browse'],
])('%s is the action %s', (url, action) => {
  expect(shouldRedirectToGateway(url)).toBe(true);
  expect(apiParser(url)).toBe(action);
});

it('leaves the services with a host of their own out', () => {
  expect(shouldRedirectToGateway('/api/shop/list?host=seller')).toBe(false);
});

it('signs the four pieces, each after its separator', () => {
  // md5 of "!app@1700000000000#secret$Tavo.api.site.list"
  const pieces = { appId: 'app', timestamp: '1700000000000', secret: 'secret', text: 'Tavo.api.site.list' };
  expect(signatureOf(pieces, '!@#$')).toBe('4ba3a8880112fe4ee45668516f9f95b7');
});
