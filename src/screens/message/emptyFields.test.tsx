import { render } from '@testing-library/react';
import { expect, it } from 'vitest';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import NotificationReportedBillsScreen from './bills/NotificationReportedBillsScreen';
import { NotificationMessageItem } from './notices/NotificationMessageItem';
import NotificationSystemMsgScreen from './system/NotificationSystemMsgScreen';

startSandbox();

const route = (params: object) => ({ key: 'a', name: 'a', params }) as never;
const line = { goodsNo: 'A1', color: null, size: 'M', price: 1250, count: 2, shopName: null };
const notice = { id: 1, status: null, title: null, app_content: null, time: null };

it.each([
  ['in the list', () => <NotificationMessageItem notice={notice as never} onPress={() => undefined} />, ''],
  ['in full', () => <NotificationSystemMsgScreen route={route(notice)} />, '亲爱的用户：'],
  [
    'as a stock-up sheet',
    () => <NotificationReportedBillsScreen route={route({ items: [null, line], title: null, reportedTime: null })} />,
    '共 2 件，合计  ¥25.00',
  ],
])('shows a notice with empty fields %s', (_where, draw, words) => {
  const text = render(draw()).container.textContent ?? '';
  expect(text).toContain(words);
  expect(text).not.toContain('null');
});
