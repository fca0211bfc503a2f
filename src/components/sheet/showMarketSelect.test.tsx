import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { addFault } from '@/sandbox/world/faults';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { ApiClient } from '@/framework/api/ApiClient';
import { EMarketSelectType } from '@/framework/config/enums/goods';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { Root } from '../overlay/Root';
import { Toast } from '../overlay/Toast';
import { TopView } from '../overlay/TopView';
import { sheetServices } from './sheetServices';
import { showMarketSelect } from './showMarketSelect';

const sandbox = startSandbox();
const press = (text: string) =>
  act(async () => {
    fireEvent.click(screen.getByText(text));
    await new Promise((resolve) => setTimeout(resolve, 30));
  });
const tabs = () => screen.getAllByRole('tab').map(({ textContent }) => textContent);
const rows = () => screen.getAllByRole('radio').map(({ textContent }) => textContent);

beforeEach(() => {
  sheetServices.updateSites = async () => {
    const { data } = await ApiClient.site.getSiteList({});
    const sites = data
      .flatMap((province) => province.sites)
      .map((site, index) => ({ ...site, forbit_seller_join: index === 0 }));
    Store.update(STATEKEYS.SITE_LIST, sites);
    return sites;
  };
  render(<Root />);
});

it('leads from the site over the market to the floor and reports all three', async () => {
  const onConfirm = vi.fn();
  await act(() => showMarketSelect({ onConfirm }));
  const [, site] = Store.get(STATEKEYS.SITE_LIST) ?? [];
  await press(site?.zd_name ?? '');
  expect(tabs()).toEqual([site?.zd_name, '请选择']);
  const { data: markets } = await ApiClient.market.getMarketList({ site_id: site?.zdid ?? 0 });
  const market = markets[0];
  await press(market?.market_name ?? '');
  const floor = rows().at(-1) ?? '';
  expect(onConfirm).not.toHaveBeenCalled();
  await press(floor);
  expect(onConfirm.mock.calls).toEqual([
    [
      { areaName: site?.zd_name, id: site?.zdid },
      { areaName: market?.market_name, id: market?.id },
      { areaName: floor, id: expect.any(Number) as number },
    ],
  ]);
  expect(TopView.elements).toEqual([]);
});

it('offers no site that takes no new stalls to somebody who applies for one', async () => {
  await act(() => showMarketSelect({ selectType: EMarketSelectType.SELLER_JOIN }));
  const closed = Store.get(STATEKEYS.SITE_LIST)?.[0]?.zd_name ?? '';
  expect(rows()).not.toContain(closed);
});

it('keeps a fixed site, and says why its markets are missing', async () => {
  addFault(sandbox.world, { on: 'market.list', code: 500, msg: '市场服务维护中', times: 1 });
  await act(() => showMarketSelect({ areaData: [{ areaName: '杭州', id: 1, disabled: true }] }));
  expect(screen.getByText('市场服务维护中')).toBeTruthy();
  fireEvent.click(screen.getByText('杭州'));
  expect(screen.getAllByRole('tab', { selected: true }).map(({ textContent }) => textContent)).toEqual(['请选择']);
});

it('doesn’t cover the reason why there are no sites', async () => {
  sheetServices.updateSites = async () => {
    Toast.fail('站点服务维护中');
    return [];
  };
  await act(() => showMarketSelect({}));
  expect([screen.queryByText('商家所在地'), screen.queryByText('站点服务维护中')]).toEqual([null, expect.anything()]);
});

it('closes with the reason when a level cannot be loaded', async () => {
  await act(() => showMarketSelect({}));
  addFault(sandbox.world, { on: 'market.list', code: 500, msg: '市场服务维护中' });
  await press(Store.get(STATEKEYS.SITE_LIST)?.[1]?.zd_name ?? '');
  expect(screen.queryByText('商家所在地')).toBeNull();
  expect(screen.getByText('市场服务维护中')).toBeTruthy();
});
