import { expect, it, vi } from 'vitest';
import { reportPaid } from './reportPaid';

it.each([
  ['never arrived', false, 2],
  ['arrived, though its answer is lost', true, 1],
])('reports a payment until the warehouse knows of it: the first report %s', async (_outcome, hasArrived, times) => {
  let isKnown = false;
  const report = vi.fn(async () => {
    const isFirst = report.mock.calls.length === 1;
    isKnown = !isFirst || hasArrived;
    if (isFirst) throw new TypeError('Failed to fetch');
  });
  await reportPaid(report, async () => isKnown);
  expect(report).toHaveBeenCalledTimes(times);
});
