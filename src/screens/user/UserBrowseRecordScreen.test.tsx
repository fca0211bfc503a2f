import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { signInAs } from '@/tests/sandbox/signInAs';
import { refuse } from '@/tests/sandbox/TestSandbox';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { watchFailures } from '@/tests/sandbox/watchFailures';
import { Root } from '@/components/overlay/Root';
import { apiMap } from '@/framework/api/apiMap';
import { BrowseHistory } from './history/BrowseHistory';
import UserBrowseRecordScreen from './UserBrowseRecordScreen';

const sandbox = startSandbox();
const failures = watchFailures();
mockLayoutSize();

beforeEach(() => void signInAs(sandbox, 'buyer-full'));

it('leaves no record out when some were deleted before the next page came', async () => {
  const history = new BrowseHistory();
  await history.refresh();
  const all = new Set(history.view.rows.map(({ id }) => id));
  const [first, second] = all;
  await history.delete([first ?? 0, second ?? 0]);
  while (!history.view.isAllLoaded) await history.loadMore();
  const days = history.view.rows.map(({ date }) => date);
  expect(history.view.rows).toHaveLength(43);
  expect(days).toEqual(days.toSorted((one, other) => other - one));
});

it('deletes what is ticked and clears everything after a question', async () => {
  render(
    <>
      <UserBrowseRecordScreen />
      <Root />
    </>,
  );
  fireEvent.click(await screen.findByText('编辑'));
  expect(screen.getByText('今天')).toBeTruthy();
  const [tick] = screen.getAllByLabelText(/^选择/);
  fireEvent.click(tick as HTMLElement);

  sandbox.answer(apiMap.goodsbrowsing.postDeleteHistory, refuse('稍后再试'));
  fireEvent.click(screen.getByText('删除'));
  await waitFor(() => expect(failures.mock.lastCall?.[0]).toBe('稍后再试'));
  expect(tick?.isConnected && tick.getAttribute('aria-checked')).toBe('true');

  fireEvent.click(screen.getByText('清空所有'));
  fireEvent.click(await screen.findByText('确定'));
  await screen.findByText('暂无浏览记录');
  expect(screen.queryByText('编辑')).toBeNull();
});
