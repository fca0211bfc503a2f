import { act, fireEvent, render, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import type { Site } from '@/framework/api/records/site';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { TopView } from '../overlay/TopView';
import { sheetServices } from '../sheet/sheetServices';
import { SiteScrollPicker } from './SiteScrollPicker';

const sites = [
  { zdid: 42, zd_name: '广州' },
  { zdid: 43, zd_name: '杭州' },
  { zdid: 44, zd_name: '' },
] as Site[];

beforeEach(() => {
  new Store({ state: { site: {} } });
  sheetServices.updateSites = vi.fn(() => Promise.resolve([]));
});

it('loads the sites it lacks and shows them once they are there', () => {
  const { container } = render(<SiteScrollPicker showAllSelector={false} />);
  expect(container.textContent).toBe('');
  act(() => Store.update(STATEKEYS.SITE_LIST, sites));
  expect(container.textContent).toBe('广州杭州');
  render(<SiteScrollPicker />);
  expect(sheetServices.updateSites).toHaveBeenCalledTimes(1);
});

it('says why there are no sites', async () => {
  sheetServices.updateSites = () => Promise.reject(new Error('网络异常'));
  const show = vi.spyOn(TopView, 'set');
  render(<SiteScrollPicker />);
  await waitFor(() => expect(show).toHaveBeenCalled());
  show.mockRestore();
});

it('distinguishes a change from a press on the chosen site', () => {
  Store.update(STATEKEYS.SITE_LIST, sites);
  const press = vi.fn();
  const change = vi.fn();
  const { getByRole } = render(<SiteScrollPicker site={42} onSitePress={press} onSiteChange={change} />);
  fireEvent.click(getByRole('radio', { name: '广州', checked: true }));
  fireEvent.click(getByRole('radio', { name: '全部' }));
  expect([press.mock.calls, change.mock.calls]).toEqual([[[42], [0]], [[0]]]);
});
