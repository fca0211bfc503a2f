/**
 * What `import()` becomes. In the built web app the code that several lazy screens share stays out of the first load
 * (see scripts/lib/webBuild.mjs); it is fetched before the first of them.
 */
const importNow = require('expo/internal/async-require-module');

let fetching;

const fetchShared = () => {
  fetching ??= globalThis.__loadBundleAsync(globalThis.sharedCode).then(
    () => {
      globalThis.sharedCode = undefined;
    },
    (error) => {
      fetching = undefined;
      throw error;
    },
  );
  return fetching;
};

const importLater = (...module) =>
  globalThis.sharedCode ? fetchShared().then(() => importNow(...module)) : importNow(...module);

module.exports = Object.assign(importLater, importNow);
