import { expect, it } from 'vitest';
import { activeTab, sortOf, type SortParams, type SortTab } from './sortTabs';

it.each<[SortParams, SortTab]>([
  [{}, 'default'],
  [{ sort: 'price_desc' }, 'price'],
  [{ sort: 'new_desc' }, 'new'],
  [{ sort: 'spot' }, 'spot'],
  [{ sort: 'price_asc', like: ['buy', 'follow'] }, 'follow'],
])('%j marks %s', (params, tab) => {
  expect(activeTab(params)).toBe(tab);
});

it.each<[SortTab, SortParams, string]>([
  ['price', {}, 'price_asc'],
  ['price', { sort: 'price_asc' }, 'price_desc'],
  ['new', {}, 'new_desc'],
  ['video', {}, 'video'],
  ['follow', {}, 'default'],
])('a press on %s with %j asks for %s', (tab, params, sort) => {
  expect(sortOf(tab, params)).toBe(sort);
});
