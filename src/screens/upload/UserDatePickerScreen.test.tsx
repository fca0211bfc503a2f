import { fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Toast } from '@/components/overlay/Toast';
import { boundsFor, boundsOf, withDay } from './dayRange';
import UserDatePickerScreen from './UserDatePickerScreen';
import { ChinaTime, chinaTime } from '@/framework/date/ChinaTime';

startSandbox();

const onFinish = vi.fn<(dates: Date[]) => void>();
beforeEach(() => onFinish.mockReset());

const open = (params: object): void => {
  render(
    <UserDatePickerScreen
      route={{ key: 'picker', name: 'ROUTES_USER_DATEPICKER', params: { onFinish, ...params } } as never}
    />,
  );
};
const answer = (): string[] | undefined =>
  onFinish.mock.lastCall?.[0].map((date) => chinaTime(date).format('yyyy-MM-dd'));

it('wants both days, and takes the one that the wheel shows', () => {
  const info = vi.spyOn(Toast, 'info');
  open({ defaultStartDay: ChinaTime.of(2026, 4, 7).toDate(), maxDate: ChinaTime.of(2026, 4, 20).toDate() });
  fireEvent.click(screen.getByText('完成'));
  expect([info.mock.lastCall?.[0], answer()]).toEqual(['请选择结束日期', undefined]);
  fireEvent.click(screen.getByText('结束日期'));
  fireEvent.click(screen.getByText('完成'));
  expect(answer()).toEqual(['2026-05-07', '2026-05-20']);
});

it('offers all days to those who begin with the last one', () => {
  const maxDate = ChinaTime.of(2026, 4, 20).toDate();
  open({ dayFocus: 'endDay', defaultEndDay: maxDate, maxDate });
  expect(screen.getByText('19日')).toBeTruthy();
  fireEvent.click(screen.getByText('开始日期'));
  fireEvent.click(screen.getByText('完成'));
  expect(answer()).toHaveLength(2);
});

it('gives one month, and nothing when it is cleared', () => {
  open({ mode: 'month', defaultMonth: ChinaTime.of(2026, 1, 3).toDate() });
  expect(screen.getByText('2026-2')).toBeTruthy();
  fireEvent.click(screen.getByText('完成'));
  expect(answer()).toEqual(['2026-02-03']);
  fireEvent.click(screen.getByText('清除'));
  expect(answer()).toEqual([]);
});

it('lets neither day pass the other', () => {
  const days = { startDay: chinaTime('2026-05-07'), endDay: chinaTime('2026-05-09') };
  const bounds = boundsOf(undefined, ChinaTime.of(2026, 4, 20).toDate());
  expect(boundsFor('startDay', days, bounds).max).toBe(days.endDay);
  expect(boundsFor('endDay', days, bounds).min).toBe(days.startDay);
  expect(withDay('startDay', { ...days, startDay: chinaTime('2026-05-12') }, bounds).startDay).toBe(days.endDay);
});
