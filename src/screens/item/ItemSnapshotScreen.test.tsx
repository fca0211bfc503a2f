import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { addFault, clearFaults } from '@/sandbox/world/faults';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { watchFailures } from '@/tests/sandbox/watchFailures';
import { Root } from '@/components/overlay/Root';
import { apiMap } from '@/framework/api/apiMap';
import type { ParamsOf } from '@/framework/navigation/ScreenParams';
import { setGoodsFollowed } from '@/utils/follow/setGoodsFollowed';
import ItemSnapshotScreen from './ItemSnapshotScreen';

const sandbox = startSandbox();
const failures = watchFailures();
const GOODS = 4200112;

const open = (itemId = GOODS): void => {
  const params = { itemId, itemTitle: '大衣', shopId: 42005, siteId: 42 } as ParamsOf<'ROUTES_ITEM_SNAPSHOT'>;
  render(
    <Root>
      <ItemSnapshotScreen route={{ key: 'a', name: 'a', params }} />
    </Root>,
  );
};

beforeEach(() => {
  signInAs(sandbox, 'empty-account');
  vi.spyOn(console, 'log').mockReturnValue();
});

it('doesn’t call goods gone that it couldn’t ask about, and asks again when they are wanted', async () => {
  addFault(sandbox.world, { on: 'esgoods.v.get', isCutOff: true });
  open();
  await waitFor(() => expect(sandbox.countOf(apiMap.item.getItemDetail)).toBeGreaterThan(0));
  fireEvent.click(screen.getByText('收藏'));
  await waitFor(() => expect(failures).toHaveBeenCalledTimes(1));
  expect(screen.queryByText('宝贝已被删除或不存在')).toBeNull();
  clearFaults(sandbox.world);
  fireEvent.click(screen.getByText('收藏'));
  await screen.findByText('已收藏');
});

it('says so where the goods are gone', async () => {
  open(1);
  fireEvent.click(screen.getByText('收藏'));
  await screen.findByText('宝贝已被删除或不存在');
});

it('shows what a heart elsewhere has changed meanwhile', async () => {
  open();
  await act(() => setGoodsFollowed(true, GOODS));
  await screen.findByText('已收藏');
});
