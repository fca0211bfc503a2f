import { expect, it } from 'vitest';
import { startSandbox } from '../../../../tests/sandbox/startSandbox';
import type { MarketGoodsCategory } from '../../../framework/api/records/category';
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

it('asks for the categories of a site and of a part once', async () => {
  for (let visit = 0; visit < 2; visit += 1) {
    await fetchTopCategories(42);
    await fetchSubCategories(42, topCategories(42)[1]?.id ?? 0);
  }
  expect(sandbox.calls.filter((call) => call.includes('cate.list'))).toHaveLength(2);
  expect(subCategories(42, topCategories(42)[1]?.id ?? 0).length).toBeGreaterThan(3);
});

it('puts the categories of the bag market below one of their own', async () => {
  await fetchTopCategories(55);
  const tops = topCategories(55);
  expect(tops.map(({ display_name }) => display_name)).toEqual([tops[0]?.display_name, '箱包']);
  expect(subCategories(55, 1024).length).toBeGreaterThan(1);
});
