import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { clock } from '@/tests/clock';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { apiMap } from '@/framework/api/apiMap';
import { Navigator } from '@/framework/navigation/Navigator';
import { foreground } from '@/framework/events/foreground';
import type { ShareLogListRequest, UploadRecord } from '@/framework/api/records/shareLog';
import UserUploadRecordScreen from '../UserUploadRecordScreen';
import { recentDays, formatDays, toDays, toRequest } from './recordQuery';
import { accountOf, timeOf } from '@/parts/upload/recordTexts';
import { chinaNow, ChinaTime } from '@/framework/date/ChinaTime';
import { getDayCount } from '@/utils/date/getDayCount';

const sandbox = startSandbox();
clock.hurry();
mockLayoutSize();
beforeEach(() => void signInAs(sandbox, 'buyer-full'));

const record = (more: Partial<UploadRecord>): UploadRecord => ({
  id: 1,
  goodsID: 1,
  itemPic: '',
  itemNo: 'A1',
  channel: 101,
  shareTime: 0,
  item_status: 1,
  item_delist_time: '',
  itemUserNick: '',
  userName: '',
  ...more,
});

it('tells the time of a day, then the date, and of goods off the shelf when they went', () => {
  const ago = (hours: number) => chinaNow().addDays(-hours / 24);
  expect(timeOf(record({ shareTime: ago(23).unix }))).toBe(ago(23).format('hh:mm'));
  expect(timeOf(record({ shareTime: ago(25).unix }))).toBe(`于 ${ago(25).format('yyyy-MM-dd')} 上传`);
  expect(timeOf(record({ item_status: -1, item_delist_time: '2026-05-07 08:00:00', shareTime: 9 }))).toBe(
    '于 2026-05-07 下架',
  );
  expect([accountOf(record({ userName: '晓雯' })), accountOf(record({}))]).toEqual(['晓雯', '游客']);
});

it.each([
  [[ChinaTime.of(2024, 1, 10).toDate()], '2024-02', 20240201, 20240229],
  [
    [ChinaTime.of(2026, 4, 7).toDate(), ChinaTime.of(2026, 4, 9).toDate()],
    '2026-05-07 至 2026-05-09',
    20260507,
    20260509,
  ],
])('asks for the days %j', (dates, text, startTime, endTime) => {
  const days = toDays(dates);
  expect(formatDays(days)).toBe(text);
  expect(toRequest({ channels: [], days })).toMatchObject({ startTime, endTime, channels: undefined });
});

it('fills in what is missing of 90 days', () => {
  const { start, end } = recentDays();
  expect(getDayCount(start, end)).toBe(89);
  expect(recentDays({ start: '2026-01-01' }).end).toBe(end);
});

it('searches in the month that is shown', async () => {
  const to = vi.spyOn(Navigator, 'to').mockReturnValue(undefined as never);
  render(<UserUploadRecordScreen />);
  fireEvent.click(screen.getByLabelText('选择时间'));
  const picker = to.mock.lastCall?.[1] as { onFinish: (dates: Date[]) => void } | undefined;
  act(() => picker?.onFinish([ChinaTime.of(2024, 1, 10).toDate()]));
  fireEvent.click(screen.getByLabelText('搜索上款记录'));
  expect(to.mock.lastCall?.[1]).toMatchObject({ start: '2024-02-01', end: '2024-02-29' });
});

it('loads again when 全部 is pressed again', async () => {
  render(<UserUploadRecordScreen />);
  await screen.findAllByText('方式:');
  fireEvent.click(screen.getByRole('tab', { name: '全部' }));
  await waitFor(() => expect(sandbox.countOf(apiMap.log.getUserShareLog)).toBe(2));
});

it('has today’s uploads also when it was opened yesterday', async () => {
  const ends: number[] = [];
  sandbox.answer(apiMap.log.getUserShareLog, ({ endTime }) => {
    ends.push(endTime);
    return { items: [], total: 0, page: 1, pageCount: 0 } as never;
  });
  render(<UserUploadRecordScreen />);
  await waitFor(() => expect(ends).toHaveLength(1));
  await act(async () => {
    foreground.emit('left');
    vi.setSystemTime(Date.now() + 86_400_000);
    foreground.emit('returned');
  });
  const today = chinaNow();
  await screen.findByText(new RegExp(`至 ${today.format('yyyy-MM-dd')}$`));
  await waitFor(() => expect(ends.at(-1)).toBe(Number(today.format('yyyyMMdd'))));
});

it('shows what its tabs and filters say, and the way back from nothing', async () => {
  const asked: ShareLogListRequest[] = [];
  const nothing = { items: [], total: 0, page: 1, pageCount: 0 } as never;
  sandbox.answer(apiMap.log.getUserShareLogTakedown, (request) => {
    asked.push(request);
    return nothing;
  });
  render(
    <>
      <UserUploadRecordScreen />
      <Root />
    </>,
  );
  await screen.findAllByText('方式:');
  fireEvent.click(screen.getByLabelText('筛选'));
  fireEvent.click(await screen.findByRole('radio', { name: '已下架' }));
  for (const name of ['淘宝', '抖音']) fireEvent.click(screen.getByRole('checkbox', { name }));
  fireEvent.click(screen.getByText('确定'));
  await screen.findByText('暂无上传宝贝到其他平台');
  expect(asked).toMatchObject([{ channels: [101, 109], page: 1, pageSize: 30 }]);
  expect(screen.getByLabelText('筛选，已选')).toBeTruthy();

  fireEvent.click(screen.getByText('查看全部'));
  await waitFor(() => expect(screen.getAllByText('方式:').length).toBeGreaterThan(1));
  expect(screen.getByLabelText('筛选')).toBeTruthy();
});
