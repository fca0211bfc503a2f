import { act, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { apiMap } from '@/framework/api/apiMap';
import type { OwnStall } from '@/framework/api/records/seller';
import { Request } from '@/framework/session/Request';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { dayNumber, daysBefore } from '@/parts/charts/daysOf';
import { showOwnCard } from './showOwnCard';
import { UserShopCenter } from './UserShopCenter';

const sandbox = startSandbox();

const [BUSY, LARGE] = [42023, 42129];

beforeEach(() => void signInAs(sandbox, 'owner'));

it('shows each stall its own figures, however late the other one’s come', async () => {
  const yesterday = String(dayNumber(daysBefore(1).from));
  const answers = new Map<string, () => void>();
  sandbox.answer(apiMap.seller.shopFlowStatistics, async ({ shop_id }) => {
    await new Promise<void>((resolve) => answers.set(String(shop_id), resolve));
    return { items: [{ date: yesterday, flow: Number(shop_id) === BUSY ? 111 : 222, advert_flow: 0 }] };
  });
  const { rerender } = render(<UserShopCenter shopInfo={{ sid: BUSY, zdid: 42 }} refreshes={0} />);
  await waitFor(() => expect(answers.size).toBe(1));
  rerender(<UserShopCenter shopInfo={{ sid: LARGE, zdid: 42 }} refreshes={0} />);
  await waitFor(() => expect(answers.size).toBe(2));
  for (const sid of [LARGE, BUSY]) await act(async () => answers.get(String(sid))?.());
  await screen.findByText('222');
  expect(screen.queryByText('111')).toBeNull();
});

it('keeps tools and points when the login has ended, and asks for no figures', async () => {
  void Request.iSession?.clearSession();
  render(<UserShopCenter shopInfo={{ sid: BUSY, zdid: 42 }} refreshes={0} />);
  await screen.findByText('档口积分');
  expect(screen.queryByText('店铺访客趋势')).toBeNull();
  expect(sandbox.countOf(apiMap.seller.shopFlowStatistics)).toBe(0);
});

it.each([
  [BUSY, 1],
  [LARGE, 0],
])('opens the card of the stall that it was asked for, not over %i’s page', async (sid, cards) => {
  render(<Root />);
  Store.update(STATEKEYS.USER_SHOP_INFO, { sid: BUSY, zdid: 42 } as OwnStall);
  const opening = showOwnCard();
  Store.update(STATEKEYS.USER_SHOP_INFO, { sid, zdid: 42 } as OwnStall);
  await act(() => opening);
  expect(screen.queryAllByRole('dialog', { name: '锦丽时装的名片' })).toHaveLength(cards);
});
