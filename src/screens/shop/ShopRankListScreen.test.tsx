import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { addFault } from '@/sandbox/world/faults';
import { boardsOf } from '@/sandbox/world/stalls/rankings';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { apiMap } from '@/framework/api/apiMap';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import ShopRankListScreen from './ShopRankListScreen';

const sandbox = startSandbox();
mockLayoutSize();

const open = (params = {}) =>
  render(
    <Root>
      <ShopRankListScreen route={{ key: 'r', name: 'ROUTES_SHOP_RANK_LIST', params }} />
    </Root>,
  );

const categories = () => boardsOf(sandbox.world, 42, 'category');
const firstOf = (place: number) => categories()[place]?.places[0]?.stall.shopName ?? '';
const first = () => screen.getByLabelText('第1名').closest('[role=button]')?.textContent;
const chosenTabs = () => screen.getAllByRole('tab', { selected: true }).map(({ textContent }) => textContent);

it('opens the category of a link, and shows the last one of several quick taps', async () => {
  open({ rankID: String(categories()[2]?.id) });
  await waitFor(() => expect(first()).toContain(firstOf(2)));
  expect(chosenTabs()).toEqual(expect.arrayContaining(['类目榜', categories()[2]?.title]));

  addFault(sandbox.world, { on: 'shoprank.v.list', delay: 1, times: 1 });
  for (const place of [0, 1, 3]) fireEvent.click(screen.getByRole('tab', { name: categories()[place]?.title }));
  await waitFor(() => expect(first()).toContain(firstOf(3)));
  await act(() => vi.advanceTimersByTimeAsync(1500));
  expect(first()).toContain(firstOf(3));
});

it('opens the category of a link also at the second try', async () => {
  addFault(sandbox.world, { on: 'task.list', code: 500, times: 3 });
  open({ rankID: String(categories()[2]?.id) });
  fireEvent.click(await screen.findByText('刷新试试'));
  await waitFor(() => expect(first()).toContain(firstOf(2)));
});

it('tells a site without rankings from one whose rankings can’t be had', async () => {
  addFault(sandbox.world, { on: 'task.list', code: 500, times: 3 });
  open();
  const again = await screen.findByText('刷新试试');
  sandbox.answer(apiMap.shoprank.getTaskList, () => ({ items: [] }));
  fireEvent.click(again);
  await screen.findByText('广州站暂无排行榜');
  await act(async () => Store.update(STATEKEYS.SITE_CURRENT_SITE, { zdid: 48, zd_name: '潮汕' } as never));
  await screen.findByText('潮汕站暂无排行榜');
});
