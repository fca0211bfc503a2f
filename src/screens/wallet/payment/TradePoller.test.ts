import { expect, it, vi } from 'vitest';
import { clock } from '@/tests/clock';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { apiMap } from '@/framework/api/apiMap';
import type { TradeRecord } from '@/framework/api/records/trade';
import { delayPromise } from '@/utils/common/delayPromise';
import { TradePoller } from './TradePoller';

const sandbox = startSandbox();
clock.hurry();

it('leads nobody away who has left the payment before its answer came', async () => {
  signInAs(sandbox, 'buyer-full');
  let answer: ((trade: TradeRecord) => void) | undefined;
  sandbox.answer(apiMap.pay.getTrade, () => new Promise((resolve) => (answer = resolve)));
  const onPaid = vi.fn();
  const poller = new TradePoller('1', { onChange: () => undefined, onPaid, onEnd: () => undefined });
  poller.start();
  await vi.waitFor(() => expect(answer).toBeDefined());
  poller.stop();
  answer?.({ id: '1', status: 2 } as TradeRecord);
  await delayPromise(1000);
  expect(onPaid).not.toHaveBeenCalled();
});
