import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi, type MockInstance } from 'vitest';
import { addFault } from '@/sandbox/world/faults';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { Navigator } from '@/framework/navigation/Navigator';
import { Request } from '@/framework/session/Request';
import { FollowButton } from './FollowButton';

const sandbox = startSandbox();
const STALL = 42001;

const follows = (): string[] => sandbox.calls.filter((call) => /shop\.(add|cancel)/.test(call));
const shown = (): (string | null)[] =>
  screen.getAllByLabelText(/关注/).map(({ textContent }) => textContent?.slice(1) ?? '');
const press = (label: string): void => void fireEvent.click(screen.getAllByLabelText(label)[0]!);

let openScreen: MockInstance;

beforeEach(() => {
  openScreen = vi.spyOn(Navigator, 'to');
  vi.spyOn(Navigator.stackNavigation, 'isReady').mockReturnValue(true);
  render(
    <Root>
      <FollowButton shopID={STALL} />
      <FollowButton shopID={STALL} isSupplyChain />
      <FollowButton />
    </Root>,
  );
});

it('follows by itself after the login of a guest, on every button of the stall', async () => {
  press('关注档口');
  press('关注档口');
  await waitFor(() => expect(openScreen).toHaveBeenCalledWith('ROUTES_USER_LOGIN', { title: '请先登录' }));
  expect(follows()).toEqual([]);
  act(() => void signInAs(sandbox, 'buyer-full'));
  await waitFor(() => expect(shown()).toEqual(['已关注', '已关注', '关注']));
  expect(follows()).toHaveLength(1);
});

it('does nothing when the guest closes the login', async () => {
  press('关注档口');
  await waitFor(() => expect(openScreen).toHaveBeenCalledWith('ROUTES_USER_LOGIN', { title: '请先登录' }));
  await act(async () => Request.iSession?.onRefreshCancel());
  expect(follows()).toEqual([]);
  expect(shown()[0]).toBe('关注');
});

it('asks before it unfollows', async () => {
  act(() => void signInAs(sandbox, 'buyer-full'));
  press('关注档口');
  await waitFor(() => expect(shown()[0]).toBe('已关注'));
  press('已关注，取消关注');
  fireEvent.click(await screen.findByText('我再想想'));
  await waitFor(() => expect(screen.queryByText('我再想想')).toBeNull());
  expect(follows()).toHaveLength(1);
  press('已关注，取消关注');
  fireEvent.click(await screen.findByText('继续取消'));
  await waitFor(() => expect(shown()[0]).toBe('关注'));
});

it('takes a second tap for the same wish', async () => {
  act(() => void signInAs(sandbox, 'buyer-full'));
  addFault(sandbox.world, { on: 'shop.add', delay: 0.3 });
  press('关注档口');
  await waitFor(() => expect(shown()[0]).toBe('已关注'));
  press('已关注，取消关注');
  await waitFor(() => expect(screen.queryByText('加载中...')).toBeNull());
  expect(screen.queryByText('继续取消')).toBeNull();
});

it('keeps its look and says why when the server refuses', async () => {
  act(() => void signInAs(sandbox, 'buyer-full'));
  addFault(sandbox.world, { on: 'shop.add', code: 500, msg: '关注的档口太多了' });
  press('关注档口');
  await screen.findByText('关注的档口太多了');
  expect(shown()[0]).toBe('关注');
});
