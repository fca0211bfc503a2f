/**
 * What `import()` becomes. In the built web app, code that several lazy parts share lies in files of its own (see
 * scripts/lib/splitSharedCode.cjs): those that a part needs are fetched together with it.
 */
const importNow = require('expo/internal/async-require-module');

const importLater = (id, paths, name) => {
  const { files, needs } = globalThis.sharedCode ?? {};
  if (!needs?.[id]) return importNow(id, paths, name);
  const wanted = needs[id].map((index) => files[index]);
  if (paths?.[id]) wanted.push(paths[id]);
  return Promise.all(wanted.map((file) => globalThis.__loadBundleAsync(file))).then(() => {
    delete needs[id];
    return importNow(id, paths, name);
  });
};

module.exports = Object.assign(importLater, importNow);
