import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { signInAs } from '@/tests/sandbox/signInAs';
import { refuse } from '@/tests/sandbox/TestSandbox';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Toast } from '@/components/overlay/Toast';
import { apiMap } from '@/framework/api/apiMap';
import { Chart } from './Chart';
import { dayNumber, daysBefore } from './daysOf';
import { shopDataTrendProvider } from './shopDataTrendProvider';
import { shopVisitorTrendProvider } from './shopVisitorTrendProvider';

const sandbox = startSandbox();
mockLayoutSize();

const shopInfo = { sid: 42023, zdid: 42 };
const yesterday = (): string => String(dayNumber(daysBefore(1).from));

beforeEach(() => void signInAs(sandbox, 'owner'));

it('shows the days that were pressed last, whichever answer comes last', async () => {
  const answers = new Map<number, () => void>();
  sandbox.answer(apiMap.seller.shopFlowStatistics, async ({ start_date }) => {
    const days = [7, 30, 90].find((count) => String(dayNumber(daysBefore(count).from)) === String(start_date)) ?? 0;
    await new Promise<void>((resolve) => answers.set(days, resolve));
    return { items: [{ date: yesterday(), flow: days, advert_flow: 0 }] };
  });
  render(<Chart provider={shopVisitorTrendProvider} shopInfo={shopInfo} isShowTab isShowDetail />);
  fireEvent.click(screen.getByRole('tab', { name: '30天' }));
  fireEvent.click(screen.getByRole('tab', { name: '90天' }));
  await waitFor(() => expect([...answers.keys()]).toEqual([7, 30, 90]));
  for (const days of [90, 30, 7]) await act(async () => answers.get(days)?.());
  await screen.findByText('日期(近90天)');
  expect(screen.getByRole('img').getAttribute('aria-label')).toMatch(/，昨天 90$/);
});

it('says why nothing came, and loads the same days again', async () => {
  const fail = vi.spyOn(Toast, 'fail');
  sandbox.answer(apiMap.seller.shopFlowStatistics, refuse('稍后再试'));
  render(<Chart provider={shopVisitorTrendProvider} shopInfo={shopInfo} isShowTab defaultDateSelectType={30} />);
  await screen.findByText('加载出错了');
  expect(fail.mock.lastCall?.[0]).toBe('稍后再试');
  sandbox.answer(apiMap.seller.shopFlowStatistics, () => ({ items: [] }));
  fireEvent.click(screen.getByText('刷新试试'));
  const chart = await screen.findByRole('img');
  expect(chart.getAttribute('aria-label')?.split('，')).toHaveLength(30);
});

it('takes hidden visitors out of a day’s sum and leaves the scale', async () => {
  sandbox.answer(apiMap.seller.shopFlowStatistics, () => ({
    items: [{ date: yesterday(), flow: 15_000, advert_flow: 3000 }],
  }));
  render(<Chart provider={shopVisitorTrendProvider} shopInfo={shopInfo} />);
  const total = await screen.findByText('1.8w');
  expect(total.style.left).toMatch(/^83.3/);
  fireEvent.click(screen.getByRole('checkbox', { name: '自然访客' }));
  expect(screen.getByText('3000').style.left).toMatch(/^13.8/);
});

it('tells the figures of a day, of the lines that can be seen', async () => {
  sandbox.answer(apiMap.shop_data.getShopDataStatistics, () => ({
    items: [{ date: yesterday(), upload_num: 4, daifai_num: 9, follow_goods_num: 4, follow_shop_num: 1 }] as never,
  }));
  render(<Chart provider={shopDataTrendProvider} shopInfo={shopInfo} defaultDateSelectType={60} />);
  const chart = await screen.findByRole('slider', { name: '店铺数据趋势' });
  const told = (): string | null | undefined => screen.queryByLabelText('关闭数据')?.textContent;
  const day = yesterday().replace(/^\d{4}(\d\d)/, '$1-');

  fireEvent.keyDown(chart, { key: 'ArrowRight' });
  expect(told()).toBe(`${day}平台代发9一键上传4商品收藏4店铺关注1`);
  expect(chart.getAttribute('aria-valuetext')).toBe(`${day}，平台代发 9，一键上传 4，商品收藏 4，店铺关注 1`);
  fireEvent.click(screen.getByRole('checkbox', { name: '平台代发' }));
  expect(told()).toBe(`${day}一键上传4商品收藏4店铺关注1`);

  for (const name of ['一键上传', '商品收藏', '店铺关注']) fireEvent.click(screen.getByRole('checkbox', { name }));
  expect(screen.queryByText('请选择要查看上传趋势的平台')).not.toBeNull();
  expect(told()).toBeUndefined();
});
