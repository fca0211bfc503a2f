import { beforeEach, expect, it } from 'vitest';
import { Store } from '@/framework/store/Store';
import { fieldOf, getOrderSearchQuery } from './searchFields';

beforeEach(() => {
  new Store({
    state: { site: { list: [{ zd_prefix: null }, { zd_prefix: '' }, { zd_prefix: 'huadu' }, { zd_prefix: 'gz' }] } },
  });
});

it.each([
  ['orderID', ' gz12345-2 ', { filterCode: 'orderCode', keyword: '12345-2' }],
  ['orderID', 'HUADU12345-2', { filterCode: 'orderCode', keyword: '12345-2' }],
  ['orderID', 'CDST1-2', { filterCode: 'orderCode', keyword: '1-2' }],
  ['orderID', '12345', { filterCode: 'orderID', keyword: '12345' }],
  ['itemNo', 'GZ-12', { filterCode: 'itemNo', keyword: 'GZ-12' }],
  ['receiverMobile', '+86 138 0000 0101', { filterCode: 'receiverMobile', keyword: '13800000101' }],
  ['receiver', '陈 若溪 ', { filterCode: 'receiver', keyword: '陈 若溪' }],
  ['receiver', '  ', { filterCode: 'receiver', keyword: '' }],
])('in the field %s "%s" becomes the request %j', (field, text, query) => {
  expect(getOrderSearchQuery(fieldOf(field), text)).toEqual(query);
});
