import '../lib/fixedTime.mjs';
import { findDeadEnds } from './failures.mjs';
import { inspect } from './inspect.mjs';
import { walkFlow } from './walk/walkFlow.mjs';

const run = async ({ task, bundle, folder, isPainted, isFailing }) => {
  if (isFailing) return findDeadEnds(bundle, task, folder);
  return task.flow ? [await walkFlow(bundle, task.flow)] : inspect(bundle, task, folder, isPainted);
};

/** One of the phones on which `runTasks` runs its tasks. */
process.on('message', async (given) => {
  const { flow, names } = given.task;
  process.send(await run(given).catch(({ stack }) => [{ name: flow ?? names[0], faults: [stack] }]));
});
process.on('disconnect', () => process.exit());
