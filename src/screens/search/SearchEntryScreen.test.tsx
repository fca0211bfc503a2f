import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { addFault } from '@/sandbox/world/faults';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Navigator } from '@/framework/navigation/Navigator';
import type { ParamsOf } from '@/framework/navigation/ScreenParams';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import SearchEntryScreen from './SearchEntryScreen';

const sandbox = startSandbox();
const to = vi.fn<typeof Navigator.to>();
beforeEach(() => {
  to.mockReset();
  vi.spyOn(Navigator, 'to').mockImplementation(to);
});

const open = (params: ParamsOf<'ROUTES_SEARCH_ENTRY'> = {}) =>
  render(<SearchEntryScreen route={{ key: 'a', name: 'ROUTES_SEARCH_ENTRY', params }} />);
const field = () => screen.getByRole<HTMLInputElement>('textbox');
const type = (value: string) => fireEvent.change(field(), { target: { value } });
const submit = () => fireEvent.keyDown(field(), { key: 'Enter' });
const tap = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

it('searches what is typed, suggested or was searched before, and keeps it first', async () => {
  open();
  type(' 大衣 ');
  submit();
  expect(to).toHaveBeenLastCalledWith(
    'ROUTES_SEARCH_RESULT',
    expect.objectContaining({ keyword: '大衣', type: 'goods' }),
  );

  type('碎花');
  const word = '碎花收腰连衣裙';
  fireEvent.click(await screen.findByRole('button', { name: word }));
  await vi.waitFor(() => expect(Store.get(STATEKEYS.SEARCH_HISTORY)).toEqual([word, '大衣']));

  tap('清空');
  await screen.findByText('历史搜索');
  tap('大衣');
  await vi.waitFor(() => expect(Store.get(STATEKEYS.SEARCH_HISTORY)).toEqual(['大衣', word]));
  expect(field().value).toBe('大衣');
});

it('does nothing with blanks and leads to the factories by their name', () => {
  open({ type: 'shop' });
  type('  ');
  submit();
  expect(to).not.toHaveBeenCalled();
  type('找工厂');
  submit();
  expect(to.mock.calls).toEqual([['ROUTES_FACTORY_LIST']]);
});

it('opens a suggested stall itself', async () => {
  open({ type: 'shop' });
  type('服饰');
  const [into] = await screen.findAllByLabelText(/^填入/);
  tap(into?.getAttribute('aria-label')?.replace('填入', '') ?? '');
  expect(to).toHaveBeenCalledWith('ROUTES_SHOP_DETAIL', { id: expect.any(Number) });
});

it('searches on behalf of another screen, with a history of its own', async () => {
  const historyStateKey = STATEKEYS.USER_GOODS_SEARCH_HISTORY;
  open({
    toRouteName: 'ROUTES_USER_FOLLOW_SEARCH_RESULT',
    historyStateKey,
    hideTabSelector: true,
    hideHotSearch: true,
  });
  expect(screen.queryByRole('tab')).toBeNull();
  type('找工厂');
  submit();
  expect(to.mock.calls[0]?.[0]).toBe('ROUTES_USER_FOLLOW_SEARCH_RESULT');
  await vi.waitFor(() =>
    expect([Store.get(historyStateKey), Store.get(STATEKEYS.SEARCH_HISTORY)]).toEqual([['找工厂'], []]),
  );
});

it('hides the hot words on demand and has none where the platform gives none', async () => {
  const { unmount } = open();
  await screen.findByText('热门搜索');
  tap('隐藏热门搜索');
  await screen.findByText('当前搜索发现已隐藏');
  type('大');
  await screen.findAllByLabelText(/^填入/);
  type('');
  await screen.findByText('当前搜索发现已隐藏');
  unmount();

  act(() => Store.update(STATEKEYS.SITE_CURRENT_SITE, { zdid: 597, zd_name: '天门', zd_prefix: 'tm', zd_desc: '' }));
  open();
  await waitFor(() => expect(screen.queryByText('热门搜索')).toBeNull());
  addFault(sandbox.world, { on: 'suggest', code: 500 });
  type('大衣');
  await waitFor(() => expect(sandbox.calls.some((call) => call.includes('suggest'))).toBe(true));
  expect(screen.queryByText('热门搜索')).toBeNull();
});
