import { expect, it } from 'vitest';
import { goodsOfSite } from '@/sandbox/world/goods/goods';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { goodsFilters } from '@/filters/slideout/goodsFilters';
import { SameTitleGoods, toTitleQuery } from './SameTitleGoods';

const sandbox = startSandbox();

it('asks for lists, numbers and both levels of a category', () => {
  const filters = goodsFilters({ cate_id: 5, sub_cate_id: 6, color: ['黑色', '红色'], service: ['1', '2'] });
  const choice = { keyword: '大衣', site_id: 42, filters };
  expect(toTitleQuery(choice, 2)).toMatchObject({
    page: 2,
    siteId: 42,
    itemTitle: '大衣',
    sort: '',
    isMerge: false,
    cateIds: ['5', '6'],
    colors: ['黑色', '红色'],
    sizes: [],
    shopServiceNums: [1, 2],
  });
});

it('compares what several stalls ask for the same', async () => {
  const titles = goodsOfSite(sandbox.world, 42).map(({ title }) => title);
  const keyword = titles.find((title, index) => titles.indexOf(title) < index) ?? '';
  const goods = new SameTitleGoods({ keyword, site_id: 42, filters: goodsFilters({ sort: 'price_asc' }) });
  await goods.refresh();
  const { rows, isAllLoaded } = goods.view;
  expect([rows.length > 1, isAllLoaded, rows.every(({ item_title }) => item_title === keyword)]).toEqual([
    true,
    true,
    true,
  ]);
});
