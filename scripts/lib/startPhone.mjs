import { readFileSync } from 'node:fs';
import { setTimeout as wait } from 'node:timers/promises';
import { createContext, runInContext } from 'node:vm';

const PATIENCE = 20_000;

/** Stands for all that a phone gives: whatever is read or called of it is the same again. */
const anything = new Proxy(function () {}.bind(), {
  get: (_, name) => {
    if (name === 'prototype') return {};
    if (name === Symbol.toPrimitive) return () => 0;
    return name === 'then' || typeof name === 'symbol' ? undefined : anything;
  },
  apply: () => anything,
  construct: () => anything,
});
const phone = (known) => new Proxy(known, { get: (_, name) => (name in known ? known[name] : anything) });
const soon = (run) => setTimeout(() => run(false));

/** By name, null where the build has none. This phone keeps nothing yet. */
const nativeModules = {
  NativeMicrotasksCxx: { queueMicrotask },
  PlatformLocalStorage: null,
  RNC_AsyncSQLiteDBStorage: null,
  RNCAsyncStorage: phone({
    multiGet: (keys, tell) =>
      soon(() =>
        tell(
          null,
          keys.map((key) => [key, null]),
        ),
      ),
  }),
};

/**
 * Runs an Android bundle as Android does until it draws the text. What it finds are modules that fail when they are
 * loaded, and an app that never gets to its first screen. Its answer tells what went wrong.
 */
export const startPhone = async (bundle, awaited) => {
  const texts = [];
  const failures = [];
  const callable = {};
  const fromNode = { setTimeout, clearTimeout, setInterval, clearInterval, performance, btoa, atob, TextEncoder };
  const globals = {
    ...fromNode,
    console: phone({ error: (...words) => failures.push(words.join(' ')) }),
    RN$Bridgeless: true,
    RN$registerCallableModule: (name, load) => (callable[name] = load),
    nativeModuleProxy: phone(nativeModules),
    nativeRuntimeScheduler: phone({ unstable_scheduleCallback: (_, run) => soon(run), unstable_now: Date.now }),
    nativeFabricUIManager: phone({ createNode: (_tag, _type, _root, { text }) => texts.push(text) }),
    expo: phone({ EventEmitter: class {}, SharedObject: class {}, SharedRef: class {}, NativeModule: class {} }),
  };
  globals.global = globals;
  try {
    runInContext(readFileSync(bundle, 'utf8'), createContext(globals), { filename: bundle });
    callable.AppRegistry().runApplication('main', { rootTag: 1, initialProps: {}, fabric: true }, 1);
  } catch (error) {
    return error.stack;
  }
  for (const end = Date.now() + PATIENCE; Date.now() < end && !texts.includes(awaited);) await wait(50);
  return texts.includes(awaited) ? '' : ['It never shows', awaited, 'but', ...texts, ...failures].join('\n');
};
