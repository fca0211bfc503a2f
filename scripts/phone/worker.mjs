import { findDeadEnds } from './failures.mjs';
import { inspect } from './inspect.mjs';
import { walkFlow } from './walk/walkFlow.mjs';

/** One of the phones on which `runTasks` runs its tasks. */
process.on('message', async ({ task, bundle, folder, isPainted, isFailing }) => {
  if (isFailing) return process.send(await findDeadEnds(bundle, task, folder));
  process.send(task.flow ? [await walkFlow(bundle, task.flow)] : await inspect(bundle, task, folder, isPainted));
});
process.on('disconnect', () => process.exit());
