import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { createRef } from 'react';
import { Animated } from 'react-native';
import { expect, it } from 'vitest';
import { addFault } from '@/sandbox/world/faults';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { watchFailures } from '@/tests/sandbox/watchFailures';
import { apiMap } from '@/framework/api/apiMap';
import { toTabs } from '../page/categoryTabs';
import CategoryGoodsList from './CategoryGoodsList';

const sandbox = startSandbox();
const failures = watchFailures();
mockLayoutSize();

const open = () => {
  const [category] = toTabs([{ id: 131, cid: 16, name: '女装', display_name: '女装', tag_id: 0 }]);
  const place = { scrollY: new Animated.Value(0), list: createRef<null>() };
  render(<CategoryGoodsList zdid={42} category={category!} listState={place} onScroll={() => undefined} />);
};

it('names the order that its goods stand in, also when another one can not be had', async () => {
  sandbox.answer(apiMap.search.getGoodsSearchResult, () => ({ items: [{ gid: 1, gid_unique: '1' }] }) as never);
  open();
  await screen.findByLabelText('更多操作');
  addFault(sandbox.world, { on: 'goods', code: 90000 });
  const isChosen = (name: string) => screen.getByRole('tab', { name }).getAttribute('aria-selected');
  fireEvent.click(screen.getByRole('tab', { name: '视频' }));
  await waitFor(() => expect(failures).toHaveBeenCalled());
  await waitFor(() => expect([isChosen('视频'), isChosen('综合')]).toEqual(['false', 'true']));
});

it.each([
  ['活动太火爆', '活动太火爆'],
  ['', '加载子类目出错'],
])('says so when the sub-categories can not be had: “%s”', async (msg, words) => {
  addFault(sandbox.world, { on: 'cate.list', code: 90000, msg });
  open();
  await waitFor(() => expect(failures.mock.calls).toEqual([[words]]));
});
