import { expect, it, vi } from 'vitest';
import { clock } from '../../../../tests/clock';
import { signInAs } from '../../../../tests/sandbox/signInAs';
import { startSandbox } from '../../../../tests/sandbox/startSandbox';
import { apiMap } from '../../../framework/api/apiMap';
import { delayPromise } from '../../../utils/common/delayPromise';
import { TradePoller } from './TradePoller';

const sandbox = startSandbox();
clock.hurry();

it('leads nobody away who has left the payment before its answer came', async () => {
  signInAs(sandbox, 'buyer-full');
  sandbox.answer(apiMap.pay.getTrade, async () => {
    await delayPromise(2000);
    return { id: '1', status: 2 } as never;
  });
  const onPaid = vi.fn();
  const poller = new TradePoller('1', { onChange: () => undefined, onPaid, onEnd: () => undefined });
  poller.start();
  await vi.waitFor(() => expect(sandbox.countOf(apiMap.pay.getTrade)).toBe(1));
  poller.stop();
  await delayPromise(5000);
  expect(onPaid).not.toHaveBeenCalled();
});
