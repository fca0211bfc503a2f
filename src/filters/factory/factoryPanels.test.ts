import { beforeEach, expect, it } from 'vitest';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { ApiClient } from '@/framework/api/ApiClient';
import { apiMap } from '@/framework/api/apiMap';
import type { FactoryListQuery } from '@/framework/api/records/factory';
import type { FilterItem, FilterPanel } from '../FilterPanel';
import { otherFactoryPanels, sortFilterPanel } from './factoryPanels';
import { getCityFilterPanel } from './getCityFilterPanel';

const sandbox = startSandbox();
beforeEach(() => void signInAs(sandbox, 'buyer-full'));

const itemsOf = ({ items }: FilterPanel): readonly FilterItem[] => (typeof items === 'function' ? [] : items);

const countOf = async ({ values }: FilterItem): Promise<number> => {
  const chosen = Object.fromEntries(values.map(({ type, value }) => [type, value])) as Partial<FactoryListQuery>;
  return (await ApiClient.factory.getFactoryList({ page: 1, pageSize: 1, ...chosen })).data.total;
};

it('offers nothing that would find no factory, and each panel parts them', async () => {
  const { data } = await ApiClient.factory.getTypeList();
  for (const panel of otherFactoryPanels(data.items)) {
    const counts = await Promise.all(itemsOf(panel).map(countOf));
    expect([panel.panelName, Math.min(...counts) > 0, Math.max(...counts) < 70]).toEqual([panel.panelName, true, true]);
  }
  expect(await Promise.all(itemsOf(sortFilterPanel).map(countOf))).toEqual([70, 70, 5]);
});

it('offers cities and their markets, which are asked for once', async () => {
  const panel = await getCityFilterPanel();
  const counts = () => [apiMap.factory.getCityList, apiMap.factory.getMarketList].map((call) => sandbox.countOf(call));
  const before = counts();
  await getCityFilterPanel();
  expect(counts()).toEqual(before);
  const [city] = panel ? itemsOf(panel) : [];
  // A server that has sent a number need not take a text.
  expect(city?.values).toEqual([{ type: 'cityIDs', value: expect.any(Number) }]);
  const { childPanel } = city ?? {};
  const markets = childPanel && typeof childPanel !== 'function' ? itemsOf(childPanel) : [];
  const inCity = city ? await countOf(city) : 0;
  expect(markets.length).toBeGreaterThan(0);
  for (const market of markets) expect(await countOf(market)).toBeLessThan(inCity);
});
