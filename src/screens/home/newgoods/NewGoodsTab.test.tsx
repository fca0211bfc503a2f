import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { addFault } from '@/sandbox/world/faults';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { watchFailures } from '@/tests/sandbox/watchFailures';
import { Root } from '@/components/overlay/Root';
import { apiMap } from '@/framework/api/apiMap';
import type { GoodsIndexQuery } from '@/framework/api/records/goodsSearch';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { NewGoodsTab } from './NewGoodsTab';
import { chinaNow, chinaTime } from '@/framework/date/ChinaTime';
import { ApiClient } from '@/framework/api/ApiClient';

const sandbox = startSandbox();
const failures = watchFailures();
mockLayoutSize();

const open = () =>
  render(
    <Root>
      <NewGoodsTab onSearchBtnVisible={() => undefined} />
    </Root>,
  );

/** The days whose new goods are asked for. */
const hearDays = (): string[] => {
  const days: string[] = [];
  sandbox.answer(apiMap.item.getEsItemList, (query) => {
    days.push(chinaTime((query as GoodsIndexQuery).lastNewTime).format('d'));
    return { items: [], total: 0, page: 1, pageSize: 10, pageCount: 0 };
  });
  return days;
};

it('goes by the day of the platform on a phone whose clock is a day ahead', async () => {
  const days = hearDays();
  sandbox.world.clock.advance(-86_400);
  await ApiClient.site.getSiteList();
  open();
  await waitFor(() => expect(days).toEqual([chinaTime(sandbox.world.clock.now()).format('d')]));
});

it('shows the new goods of today to whoever comes back the next day', async () => {
  const days = hearDays();
  open();
  await waitFor(() => expect(days).toHaveLength(1));
  const first = chinaNow();
  act(() => Store.update(STATEKEYS.APP_STATE, 'background'));
  vi.setSystemTime(first.addDays(1).toDate());
  act(() => Store.update(STATEKEYS.APP_STATE, 'active'));
  await waitFor(() => expect(days).toEqual([first.format('d'), first.addDays(1).format('d')]));
});

it('says what its goods were chosen by when another choice can not be had', async () => {
  open();
  await screen.findAllByLabelText('更多操作');
  addFault(sandbox.world, { on: 'esgoods.list', code: 90000 });
  fireEvent.click(screen.getByText('综合排序'));
  fireEvent.click(await screen.findByText('价格升序'));
  await waitFor(() => expect(failures).toHaveBeenCalled());
  await screen.findByText('综合排序');
  expect(screen.queryByText('价格升序')).toBeNull();
});
