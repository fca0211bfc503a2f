import { expect, it } from 'vitest';
import { startSandbox } from '../../../../tests/sandbox/startSandbox';
import { apiMap } from '../../../framework/api/apiMap';
import { findPlaced, type SentOrder } from './findPlaced';

const sandbox = startSandbox();

it('finds orders that an earlier version of the app has sent, which stored sites as texts', async () => {
  const order = { id: '7', siteID: 42, status: 0, createTime: 5, pkgs: [] };
  sandbox.answer(apiMap.orderv2.getOrders, () => ({ items: [order], total: 1 }) as never);
  const sent = { siteId: '42', pieces: {}, cartIds: [] } as unknown as SentOrder;
  expect(await findPlaced({ known: [], after: 0, orders: [sent] })).toMatchObject([{ orderId: '7' }]);
});
