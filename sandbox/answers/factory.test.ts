/*
 * Tests the filters and the sorting of the factory list through the app's API client. Every filter
 * is checked against the unfiltered list: a plain condition on the returned rows says which
 * factories are meant, and the query has to return the same ids.
 */
import { beforeEach, expect, it } from 'vitest';
import { signInAs } from '../../tests/sandbox/signInAs';
import { startSandbox } from '../../tests/sandbox/startSandbox';
import { ApiClient } from '@/framework/api/ApiClient';
import type { Factory, FactoryListQuery } from '@/framework/api/records/factory';

const sandbox = startSandbox();
// Vitest treats a function returned from beforeEach as a cleanup step; void keeps the result of
// signInAs from being returned.
beforeEach(() => void signInAs(sandbox, 'buyer-full'));

/**
 * The query is spread last, so a test can override the page. The default page of 99 is meant to
 * hold all factories at once, which the comparisons below rely on.
 */
const ask = async (query: Partial<FactoryListQuery>): Promise<Factory[]> =>
  (await ApiClient.factory.getFactoryList({ page: 1, pageSize: 99, ...query })).data.items;

// Each row pairs a query with the condition its results must meet. In the row for years the upper
// limit 0 means no limit, so everything above 30 is expected.
it.each<[Partial<FactoryListQuery>, (factory: Factory) => boolean]>([
  [{ type: 1 }, ({ type }) => type === 1],
  [{ types: [0, 2] }, ({ type }) => type !== 1],
  [{ cityIDs: 11 }, ({ cityName }) => cityName === '广州'],
  [
    { minEmployeesCount: 51, maxEmployeesCount: 100 },
    (one) => one.maxEmployeesCount > 50 && one.maxEmployeesCount < 101,
  ],
  [{ minEstablishYear: 31, maxEstablishYear: 0 }, ({ maxEstablishYear }) => maxEstablishYear > 30],
  [{ typeIDs: [103] }, ({ services }) => services.some(({ name }) => name === '小单快返')],
  [{ keyword: '小单快返' }, ({ services }) => services.some(({ name }) => name === '小单快返')],
  [{ isCollect: true }, ({ isCollect }) => isCollect === 1],
])('%j finds exactly the factories that it means', async (query, isMeant) => {
  const everyone = await ask({});
  const meant = new Set(everyone.filter(isMeant).map(({ id }) => id));
  // The condition must pick some factories but not all. Otherwise a filter that finds nothing, or
  // one that is ignored, could pass.
  expect(meant.size).toBeGreaterThan(0);
  expect(meant.size).toBeLessThan(everyone.length);
  expect(new Set((await ask(query)).map(({ id }) => id))).toEqual(meant);
});

it('orders by the customers who have asked', async () => {
  const counts = (await ask({ sort: 'intentionCount' })).map(({ intentionCount }) => intentionCount);
  // toSorted returns a copy, so the received order is compared with a sorted one and equal counts
  // cause no trouble.
  expect(counts).toEqual(counts.toSorted((one, other) => other - one));
});
