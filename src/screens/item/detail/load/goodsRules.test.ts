/*
 * Checks the parameter rows and the service words of a goods with small made-up records, without
 * any request.
 */
import { expect, it } from 'vitest';
import type { ItemSku } from '@/framework/api/records/goods';
import { toServiceItems } from './fetchServiceBar';
import { getGoodsParams } from './getGoodsParams';

/**
 * Both lines have the same colour, so it must be listed once, but both sizes must appear.
 */
const sku = {
  items: [
    { color: '红色', size: 'S' },
    { color: '红色', size: 'M' },
  ],
} as ItemSku;

// In the first case "4:5::x" has no name and is dropped, while "6:7:领型" has no value and keeps an
// empty one. In the fourth, "货号123%" has a percent sign but contains the item number 123, so it is
// no share of cloth.
it.each([
  [
    'values of one name in one row',
    { item_props_name: '1:2:尺码:S;1:3:尺码:M;4:5::x;6:7:领型' },
    undefined,
    '尺码=S M 领型=',
  ],
  ['colours and sizes where nothing was filled in', { item_no: 'A1' }, sku, '颜色=红色 尺码=S M 货号=A1'],
  ['plain words for goods without colours', { item_no: 'A1' }, undefined, '颜色=图片色 尺码=均码 货号=A1'],
  [
    'shares of cloth among the free values',
    { item_no: '123', item_props_name: '1:2:领型:圆领', item_input_str: '95%棉,5%氨纶,货号123%' },
    undefined,
    '领型=圆领 材质成分=95%棉,5%氨纶',
  ],
  [
    'no materials twice',
    { item_props_name: '1:2:材质成分:棉100%', item_input_str: '95%棉' },
    undefined,
    '材质成分=棉100%',
  ],
])('lists %s', (_name, goods, colours, expected) => {
  // Flattened to one string, so that the order and number of the rows are checked too.
  const rows = getGoodsParams(goods, colours).map(({ attr_name, attr_value }) => `${attr_name}=${attr_value}`);
  expect(rows.join(' ')).toBe(expected);
});

it('words the services that the site knows, real pictures first', () => {
  const services = [
    { value: '7', text: '包换款', illustrate: { promise: '七天内', details: ['不影响销售', '附小票'] } },
  ];
  // 7 finds the service "7" and stays a number in the result; 99 has no service and leaves no
  // entry.
  expect(toServiceItems([7, 99], services, true)).toEqual([
    expect.objectContaining({ title: '实拍宝贝' }),
    { value: 7, title: '包换款', desc: '七天内 不影响销售 附小票' },
  ]);
});
