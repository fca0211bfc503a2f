import { expect, it, vi } from 'vitest';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { refuse } from '@/tests/sandbox/TestSandbox';
import { apiMap } from '../api/apiMap';
import { Navigator } from './Navigator';
import { reportFailure } from './reportFailure';

const sandbox = startSandbox();

/** As the phones' engine writes them. */
const message = '10:20:30 is no time';
const stack = `TypeError: ${message}
    at map (native)
    at readTime (address at index.android.bundle:1:2345678)
    at PriceRow (address at index.android.bundle:1:3456789)`;
const componentStack = `
    at RCTText (<anonymous>)
    at anonymous (address at index.android.bundle:1:51)
    at View (address at index.android.bundle:1:52)
    at PriceRow (address at index.android.bundle:1:53)
    at OrderFoot (<anonymous>)`;

it('names the position and the components, and opens no login for a guest who may not report', async () => {
  const openScreen = vi.spyOn(Navigator, 'to').mockReturnValue();
  vi.spyOn(Navigator.stackNavigation, 'isReady').mockReturnValue(true);
  const said = vi.spyOn(console, 'log');
  const reports: string[] = [];
  sandbox.answer(apiMap.log.push, (report) => {
    reports.push(report.message);
    return refuse('请先登录', 90401)();
  });
  reportFailure(Object.assign(new TypeError(message), { stack }), { componentStack });
  await vi.waitFor(() => expect(said).toHaveBeenCalledWith('渲染错误上报失败', expect.anything()));
  expect(reports[0]).toContain(`[rn.app] ${message} l:1 c:2345678<PriceRow<OrderFoot `);
  expect(openScreen).not.toHaveBeenCalled();
});
