import { expect, it } from 'vitest';
import { activeTab, likeOf, sortOf, type SortParams, type SortTab } from './sortTabs';

it.each<[SortParams, SortTab]>([
  [{}, 'default'],
  [{ sort: 'price_desc' }, 'price'],
  [{ sort: 'new_desc' }, 'new'],
  [{ sort: 'spot' }, 'spot'],
  [{ sort: 'price_asc', like: 'buy,follow' }, 'follow'],
])('%j marks %s', (params, tab) => {
  expect(activeTab(params)).toBe(tab);
});

it.each<[SortTab, SortParams, string, object]>([
  ['price', {}, 'price_asc', {}],
  ['price', { sort: 'price_asc' }, 'price_desc', {}],
  ['new', { like: 'buy,follow' }, 'new_desc', { like: 'buy' }],
  ['video', { like: 'buy' }, 'video', {}],
  ['follow', { like: 'buy' }, 'default', { like: 'buy,follow' }],
  ['follow', {}, 'default', { like: 'follow' }],
])('a press on %s with %j asks for %s', (tab, params, sort, extra) => {
  expect([sortOf(tab, params), likeOf(tab, params)]).toEqual([sort, extra]);
});
