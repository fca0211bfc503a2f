import { render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { emptyPage } from '../GoodsPage';
import { Description } from './Description';

const itemSpecList = [{ attr_name: '领型', attr_value: '圆领' }];

it.each([
  [0, '获取图文详情失败', '圆领'],
  [1, '圆领', '获取图文详情失败'],
])('where the pictures couldn’t be had, tab %i shows %s', (tabBarIndex, shown, absent) => {
  const page = { ...emptyPage, itemSpecList, loadDescDataFailed: true };
  render(<Description {...{ page, tabBarIndex }} changeTabBarIndex={vi.fn()} onReload={vi.fn()} onLayout={vi.fn()} />);
  expect(screen.getByText(shown)).toBeTruthy();
  expect(screen.queryByText(absent)).toBeNull();
});
