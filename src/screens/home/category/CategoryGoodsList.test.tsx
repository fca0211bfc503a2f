import { render, waitFor } from '@testing-library/react';
import { createRef } from 'react';
import { Animated } from 'react-native';
import { expect, it } from 'vitest';
import { addFault } from '../../../../sandbox/world/faults';
import { startSandbox } from '../../../../tests/sandbox/startSandbox';
import { watchFailures } from '../../../../tests/sandbox/watchFailures';
import { toTabs } from '../page/categoryTabs';
import CategoryGoodsList from './CategoryGoodsList';

const sandbox = startSandbox();
const failures = watchFailures();

it.each([
  ['活动太火爆', '活动太火爆'],
  ['', '加载子类目出错'],
])('says so when the sub-categories can not be had: “%s”', async (msg, words) => {
  addFault(sandbox.world, { on: 'cate.list', code: 90000, msg });
  const [category] = toTabs([{ id: 131, cid: 16, name: '女装', display_name: '女装', tag_id: 0 }]);
  const place = { scrollY: new Animated.Value(0), list: createRef<null>() };
  render(<CategoryGoodsList zdid={42} active category={category!} place={place} onScroll={() => undefined} />);
  await waitFor(() => expect(failures.mock.calls).toEqual([[words]]));
});
