import { render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { RequestError } from '@/framework/api/RequestError';
import { emptyPage } from '../GoodsPage';
import { Description } from './Description';

const page = { ...emptyPage, itemSpecList: [{ attr_name: '领型', attr_value: '圆领' }] };
const view = { isLoading: false, isRefreshing: false, failure: new RequestError({}) };

it.each([
  [0, '获取图文详情失败', '圆领'],
  [1, '圆领', '获取图文详情失败'],
])('where the pictures couldn’t be had, tab %i shows %s', (tabBarIndex, shown, absent) => {
  const description = { view, reload: vi.fn() };
  render(<Description {...{ page, description, tabBarIndex }} changeTabBarIndex={vi.fn()} onLayout={vi.fn()} />);
  expect(screen.getByText(shown)).toBeTruthy();
  expect(screen.queryByText(absent)).toBeNull();
});
