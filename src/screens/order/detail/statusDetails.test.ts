import { expect, it } from 'vitest';
import type { OrderRecord, PackageRecord } from '@/framework/api/records/order';
import { ORDER_STATUS, PACKAGE_STATUS } from '@/utils/order/orderStatus';
import { statusDetails } from './statusDetails';

it.each([
  [1_798_216_941, '超时未收货，订单已自动确认收货'],
  [undefined, undefined],
])('a package on its way that is received by itself at %s', (autoReceiptTime, words) => {
  const pkg = { curStatus: PACKAGE_STATUS.shipped, autoReceiptTime } as PackageRecord;
  const order = { status: ORDER_STATUS.paid, pkgs: [pkg] } as OrderRecord;
  expect(statusDetails(order, pkg).timeText?.('')).toBe(words);
});
