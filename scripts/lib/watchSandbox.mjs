import { fork } from 'node:child_process';
import { once } from 'node:events';
import { watch } from 'node:fs';

/** The sandbox uses the app's API table. */
const sources = ['sandbox', 'src/framework'];
/** Milliseconds. Editors write a file in several steps, and several files at once. */
const QUIET = 300;

/** Serves a sandbox, and restarts it after each change of its code. */
export const watchSandbox = async (port) => {
  const start = () => {
    const child = fork(new URL('./serveSandbox.mjs', import.meta.url), [port]);
    return { child, ready: once(child, 'message'), ended: once(child, 'exit') };
  };
  let running = start();
  const [reason] = await Promise.race([running.ready, running.ended]);
  if (reason !== 'ready') process.exit(1);

  const restart = async () => {
    running.child.kill();
    await running.ended;
    running = start();
    await Promise.race([running.ready, running.ended]);
    console.log(running.child.exitCode === null ? 'The sandbox begins anew' : 'No sandbox until its code is mended');
  };
  let soon;
  let last = Promise.resolve();
  for (const folder of sources)
    watch(folder, { recursive: true }, (_event, file) => {
      if (/\.test\.tsx?$/.test(file)) return;
      clearTimeout(soon);
      soon = setTimeout(() => (last = last.then(restart)), QUIET);
    });
};
