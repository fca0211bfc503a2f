import { fork } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { roleFor, screenSources } from './sandbox.mjs';
import { OWN_TAB } from './openScreens.mjs';
import { flowNames } from './walk/walkFlow.mjs';

/** Phones that run side by side, each in half a gigabyte. */
const PHONES = Math.min(8, availableParallelism());
/** The number of tasks into which a role's screens are divided. */
const PARTS = { buyer: 6, owner: 2 };

/** No release has the component catalogue. */
const { ROUTES_STORYBOOK: _, ...released } = screenSources;
const screenNames = ['TABS', OWN_TAB, ...Object.keys(released).map((name) => name.replace('ROUTES_', ''))];
const roleOf = (name) => ({ TABS: 'buyer', [OWN_TAB]: 'owner' })[name] ?? roleFor(`ROUTES_${name}`);

/** The screens whose names contain one of the words, in parts. */
export const findScreens = (words) => {
  const chosen = screenNames.filter(
    (name) => words.length === 0 || words.some((word) => `ROUTES_${name}`.includes(word)),
  );
  return Object.entries(PARTS).flatMap(([role, count]) => {
    const mine = chosen.filter((name) => roleOf(name) === role);
    const parts = Array.from({ length: count }, (_, part) => mine.filter((_name, index) => index % count === part));
    return parts.filter((names) => names.length > 0).map((names) => ({ role, names }));
  });
};
/** The flows whose names contain one of the words. */
export const findFlows = (words) =>
  flowNames.filter((name) => words.length === 0 || words.some((word) => name.includes(word))).map((flow) => ({ flow }));

/** Runs all tasks on some phones. Gives the results: `{ name, faults }`, one for each screen or flow. */
export const runTasks = async (tasks, settings) => {
  const waiting = [...tasks];
  const results = [];
  const runNext = (phone) =>
    new Promise((resolve) => {
      const next = () => {
        const task = waiting.shift();
        if (task) phone.send({ task, ...settings });
        else phone.disconnect();
      };
      phone.on('message', (done) => {
        results.push(...done);
        next();
      });
      phone.on('exit', (code) => {
        if (code !== 0) results.push({ name: 'phone', faults: [`It ended with ${code}`] });
        resolve();
      });
      next();
    });
  // The processes use China's time zone.
  const env = { ...process.env, TZ: 'Asia/Shanghai' };
  const phones = Array.from({ length: Math.min(PHONES, tasks.length) }, () =>
    fork(new URL('./worker.mjs', import.meta.url), { env }),
  );
  await Promise.all(phones.map(runNext));
  return results;
};
