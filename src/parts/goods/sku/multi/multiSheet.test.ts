import { describe, expect, it } from 'vitest';
import type { SiteOrderNotice } from '@/framework/api/records/order';
import type { SkuGoods } from '../SkuGoods';
import { processSku, type ChosenSku } from './chosenSkus';
import { getBatchSizeData } from './getBatchSizeData';
import { sheetRights } from './sheetRights';

describe('the prices by count', () => {
  const tiers = (...prices: number[]) => [
    { batchSizeFrom: 2, batchSizeTo: 9, supplyChainPrice: prices[0] ?? 0 },
    { batchSizeFrom: 10, batchSizeTo: 49, supplyChainPrice: prices[1] ?? 0 },
    { batchSizeFrom: 50, batchSizeTo: 999, supplyChainPrice: prices[2] ?? 0 },
  ];
  const lines = (count: number) =>
    [
      { size: 'S', count, supplyChain: tiers(30, 28, 25) },
      { size: 'M', count: 0, supplyChain: tiers(32, 27, 25) },
    ] as ChosenSku[];
  const [few, some, many] = [
    { price: 30, label: '2件起批' },
    { price: 27, label: '10–49件' },
    { price: 25, label: '≥50件' },
  ];

  it.each([
    [0, 'S', [few, some, many]],
    [12, 'S', [some, few, many]],
    [50, 'S', [many, few, some]],
    [50, 'M', [few, some, many]],
  ])('%d pieces of S, with %s in hand', (count, size, columns) => {
    expect(getBatchSizeData(lines(count), size)).toEqual(columns);
  });
});

describe('what may be done', () => {
  const served = { is_show: 1, is_exist_team: true, is_team_open: 1, shop_status: 1 };
  const site = (isSubmitOrder: boolean, isAddCard: boolean, msg = '') =>
    ({ isSubmitOrder, isAddCard, msg }) as SiteOrderNotice;
  const later = '商品暂无代发服务，可先加入进货车待服务开启再下单';

  it.each<[string, SkuGoods, SiteOrderNotice | undefined, boolean, boolean, string | undefined]>([
    ['a stall with its team', served, undefined, true, true, undefined],
    ['a stall whose team is closed', { ...served, is_team_open: 0 }, undefined, false, true, later],
    ['a stall out of service', { ...served, out_of_service: true }, undefined, false, false, undefined],
    ['a stall without a team', { ...served, is_exist_team: false }, undefined, false, false, undefined],
    ['a stall that could not be asked about', { is_show: 1, is_team_open: 1 }, undefined, true, true, undefined],
    ['goods off the shelf', { ...served, is_show: 0 }, undefined, false, false, '宝贝已下架'],
    ['a site on holiday', served, site(false, false, '休假中'), false, false, '休假中'],
    ['a site that allows more than the stall', { is_show: 1 }, site(true, true), true, true, undefined],
  ])('with %s', (_case, goods, config, buyBtnValid, addCartValid, notice) => {
    expect(sheetRights(goods, config)).toEqual({ buyBtnValid, addCartValid, notice });
  });
});

it('makes up one line for goods without colours and sizes', () => {
  const goods = { item_price: '99', item_price_pifa: '45.5', item_pic_url: 'a.jpg' };
  const skus = processSku(goods, { total_num: 0, sku_attribute: { colors: '', sizes: '' } });
  expect([...skus]).toMatchObject([['图片色', [{ size: '均码', num: 999, price2: 45.5, img_url: 'a.jpg', count: 0 }]]]);
});
