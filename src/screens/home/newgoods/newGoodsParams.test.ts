import { expect, it } from 'vitest';
import type { FilterItem, FilterMap } from '@/filters/FilterPanel';
import { select } from '@/filters/state/filterMap';
import { newGoodsParams } from './newGoodsParams';

const mapOf = (...values: [type: string, value: number | string][]): FilterMap =>
  values.reduce<FilterMap>((map, [type, value], place) => {
    const item: FilterItem = { name: type, values: [{ type, value }] };
    return select(map, { key: `${place}`, items: [] }, [item]);
  }, {});

const women: FilterItem = {
  name: '女装',
  values: [{ type: '_category', value: 12 }],
  also: [{ type: 'main_cate_ids', value: ['13', '14'] }],
};

it.each([
  [mapOf(['sort', 'default']), { sort: 'default' }],
  [mapOf(['sort', 'default'], ['feature', 'preSelling']), { sort: 'new_desc', feature: 'preSelling' }],
  [mapOf(['sort', 'price_asc'], ['feature', 'preSelling']), { sort: 'price_asc', feature: 'preSelling' }],
  [mapOf(['sort', 'default'], ['feature', 'video']), { sort: 'default', feature: 'video' }],
  [mapOf(['_category', 12]), { cateIds: ['12'] }],
  [mapOf(['main_cate_ids', 13]), { cateIds: ['13'] }],
  [mapOf(['cateIds', 162205]), { cateIds: ['162205'] }],
  [select({}, { key: 'category' }, [women]), { cateIds: ['12'] }],
])('asks for what was chosen', (filters, params) => {
  expect(newGoodsParams(filters)).toEqual(params);
});
