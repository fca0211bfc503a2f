import { expect, it } from 'vitest';
import { linking } from './linking';

const addressOf = (...routes: { name: string; params?: object }[]): string | undefined =>
  linking?.getPathFromState?.({ index: routes.length - 1, routes }, linking.config);
const screensOf = (path: string): string[] | undefined =>
  linking?.getStateFromPath?.(path, linking.config)?.routes.map(({ name }) => name);

const main = { name: 'ROUTES_MAIN' };
const goods = [{ gid: 7, title: '风衣' }];

it('gives each screen an address that opens it again, or that of the screen below', () => {
  const order = { name: 'ROUTES_ORDER_DETAIL', params: { orderId: '12', onBack: () => undefined, seen: goods } };
  expect(addressOf(main, order)).toBe('/order-detail?orderId=12');
  expect(addressOf(main, order, { name: 'ROUTES_REFUND_CONFIRM', params: { orderId: '12', details: goods } })).toBe(
    '/order-detail?orderId=12',
  );
  expect(addressOf(main, { name: 'ROUTES_ORDER_CONFIRM', params: { goods } })).toBe('/');
  // As a link back to it.
  expect(addressOf({ name: 'ROUTES_ORDER_CONFIRM', params: { goods } })).toBe('/');
  expect(screensOf('/order-detail?orderId=12')).toEqual(['ROUTES_MAIN', 'ROUTES_ORDER_DETAIL']);
  expect(screensOf('/order-confirm?goods=%5Bobject%20Object%5D')).toBeUndefined();
});
