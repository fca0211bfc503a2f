import { expect, it, vi } from 'vitest';
import { addFault, clearFaults } from '@/sandbox/world/faults';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { apiMap } from '@/framework/api/apiMap';
import type { ItemCategoryList, MarketGoodsCategory } from '@/framework/api/records/category';
import { fetchSubCategories, fetchTopCategories, sectionsOf, subCategories, topCategories } from './marketCategories';

const sandbox = startSandbox();

const entry = (id: number, tag_id: number, name?: string): MarketGoodsCategory => ({
  id,
  pid: 0,
  display_name: String(id),
  tag_id,
  tag: name === undefined ? undefined : { name },
  img_transparent: '',
  img_url: '',
  is_ranking: 0,
  cate_id: id,
});

it('puts what belongs together under one title, in the order of the groups', () => {
  const entries = [entry(1, 3, '裙装'), entry(2, 1), entry(3, 3, '裙装'), entry(4, 2, '上装')];
  const shown = sectionsOf({ display_name: '女装' }, entries).map(({ title, entries: within }) => [
    title,
    ...within.map(({ id }) => id),
  ]);
  expect(shown).toEqual([
    ['女装', 2],
    ['上装', 4],
    ['裙装', 1, 3],
  ]);
});

it('shows the categories that are stored, and asks for new ones after a while', async () => {
  const visit = async () => {
    await fetchTopCategories(42);
    await fetchSubCategories(42, topCategories(42)[1]?.id ?? 0);
  };
  await visit();
  await visit();
  expect(sandbox.calls.filter((call) => call.includes('cate.list'))).toHaveLength(2);
  const [known, parts] = [topCategories(42), subCategories(42, topCategories(42)[1]?.id ?? 0)];
  expect(parts.length).toBeGreaterThan(3);

  vi.setSystemTime(Date.now() + 301_000);
  addFault(sandbox.world, { on: 'cate.list', code: 90000 });
  await visit();
  expect(topCategories(42)).toEqual(known);
  clearFaults(sandbox.world);
  const renewed: ItemCategoryList = {
    total: 1,
    is_display_left_menu: 1,
    items: [{ id: 7, cid: 7, name: '新类目', display_name: '新类目', tag_id: 1 }],
  };
  sandbox.answer(apiMap.item.getItemCategory, () => renewed);
  await fetchTopCategories(42);
  expect(topCategories(42).map(({ display_name }) => display_name)).toEqual(['新类目']);
});

it('puts the categories of the bag market below one of their own', async () => {
  await fetchTopCategories(55);
  const tops = topCategories(55);
  expect(tops.map(({ display_name }) => display_name)).toEqual([tops[0]?.display_name, '箱包']);
  expect(subCategories(55, 1024).length).toBeGreaterThan(1);
});
