import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { addFault } from '@/sandbox/world/faults';
import { goodsOfSite } from '@/sandbox/world/goods/goods';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { ApiClient } from '@/framework/api/ApiClient';
import { apiMap } from '@/framework/api/apiMap';
import type { LiveIntroduction } from '@/framework/api/records/live';
import type { GoodsListQuery } from '@/framework/api/records/goodsSearch';
import LiveIntroScreen from '../LiveIntroScreen';
import OldLiveIntroScreen from '../OldLiveIntroScreen';

const sandbox = startSandbox();
mockLayoutSize();

const asked: Partial<Record<keyof GoodsListQuery, unknown>>[] = [];

const open = (about: Partial<LiveIntroduction>): void => {
  asked.length = 0;
  sandbox.answer(apiMap.search.getGoodsSearchResult, (query) => {
    asked.push(query);
    return { items: [], page: 1, pageSize: 20, pageCount: 0, total: 0 };
  });
  const params = { id: 4206, gid: '1,2', show_status: 0, ...about } as LiveIntroduction;
  render(
    <Root>
      <LiveIntroScreen route={{ key: 'intro', name: 'ROUTES_LIVE_INTRO', params }} />
    </Root>,
  );
};

it.each([
  [
    { cate_id: 12, cate_pid: 3, keyword: '裙' },
    { new_cate_id: '12', currentSubId: '12' },
  ],
  [
    { cate_id: 12, cate_pid: 3, categoryVisible: false },
    { new_cate_id: '12', currentSubId: '12' },
  ],
  [{ cate_pid: 3 }, { new_cate_id: '3', currentParentId: '3' }],
  [{ cate_name: '毛衣', keyword: '裙' }, { keyword: '毛衣' }],
  [{ cate_name: '', keyword: '裙' }, { keyword: '裙' }],
])('looks for the goods of a room with %o by %o', async (about, query) => {
  open(about);
  await screen.findByText('暂无相关商品');
  const { page: _page, gid: _gid, ...what } = asked[0] ?? {};
  expect(what).toEqual(query);
});

it('asks nothing for a room without goods', async () => {
  open({ gid: '' });
  await screen.findByText('暂无相关商品');
  expect(asked).toEqual([]);
});

it('turns the order of prices at each press', async () => {
  open({});
  await screen.findByText('暂无相关商品');
  for (const sort of ['price_desc', 'price_asc', 'price_desc']) {
    fireEvent.click(screen.getByRole('tab', { name: '价格' }));
    await waitFor(() => expect(asked.at(-1)?.sort).toBe(sort));
    await screen.findByText('暂无相关商品');
  }
});

it('says what its goods are ordered by, also when another order can’t be had', async () => {
  const gid = goodsOfSite(sandbox.world, 42)
    .slice(0, 5)
    .map((one) => one.gid)
    .join();
  const params = { id: 4206, gid, show_status: 0 } as LiveIntroduction;
  render(
    <Root>
      <LiveIntroScreen route={{ key: 'intro', name: 'ROUTES_LIVE_INTRO', params }} />
    </Root>,
  );
  await screen.findAllByText('¥');
  const order = () => screen.getByRole('tab', { selected: true }).textContent;
  addFault(sandbox.world, { on: 'search', code: 90000, msg: '活动太火爆', delay: 0.2 });
  fireEvent.click(screen.getByRole('tab', { name: '价格' }));
  await waitFor(() => expect(order()).toContain('价格'));
  await waitFor(() => expect(order()).toBe('综合'));
});

it('says so where a room on air has no introduction', async () => {
  // The gateway's clock and the access token are there.
  await ApiClient.site.getSiteList();
  vi.stubGlobal('fetch', async () => new Response('{"code":0,"data":null}'));
  render(<OldLiveIntroScreen route={{ key: 'intro', name: 'ROUTES_OLD_LIVE_INTRO', params: { id: 4201 } }} />);
  await screen.findByText('暂无相关数据');
});
