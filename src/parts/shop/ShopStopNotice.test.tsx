import { render } from '@testing-library/react';
import { expect, it } from 'vitest';
import { ShopStopNotice } from './ShopStopNotice';
import { chinaNow } from '@/framework/date/ChinaTime';

const dayFromNow = (days: number): string => chinaNow().addDays(days).format('yyyy-MM-dd');
const holiday = (begin: number, end: number) => ({
  stopReason: '盘点',
  stopBeginTime: dayFromNow(begin),
  stopEndTime: dayFromNow(end),
});

// Days are counted when the test runs: the tests' time is ahead of the one at which the file was read.
it.each([
  ['closed now', () => ({ serviceNum: '3,11', shopExtend: holiday(-2, 3) }), /因【盘点】休业中.*开业时间/],
  ['closed, nobody knows how long', () => ({ serviceNum: [11], shopExtend: {} }), /^.?该店铺休业中, 休业期间/],
  [
    'about to close',
    () => ({ serviceNum: [3], shopExtend: JSON.stringify(holiday(2, 5)) }),
    /放假通知：本档口将于\d+年/,
  ],
  ['about to close, without any service', () => ({ serviceNum: '', shopExtend: holiday(2, 5) }), /放假通知/],
  ['open again', () => ({ serviceNum: [3], shopExtend: holiday(-5, -2) }), /^$/],
  ['unknown', () => ({ serviceNum: [11] }), /^$/],
])('of a stall that is %s', (_name, shopInfo, text) => {
  expect(render(<ShopStopNotice shopInfo={shopInfo()} />).container.textContent).toMatch(text);
});
