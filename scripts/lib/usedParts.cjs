const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { createRequire } = require('node:module');
const { dirname, resolve } = require('node:path');
const { buildSync } = require('esbuild');
const { withShorterSearch } = require('./contextSearch.cjs');

const expo = createRequire(require.resolve('expo/package.json'))('@expo/metro-config/babel-transformer');

const root = resolve(__dirname, '../..');
const { exportedValues } = require('./findMeasuredValues.cjs');

const measuredValues = require.resolve('./measuredValues.cjs');
const findMeasuredValues = require.resolve('./findMeasuredValues.cjs');
const contextSearch = require.resolve('./contextSearch.cjs');

/**
 * The bundler includes whole modules. Each of these files lists what is used of a library with much larger modules:
 * only that is inlined into the file.
 */
const files = ['usedHashes.ts', 'usedTslib.js'].map((name) =>
  require.resolve(resolve(root, 'src/platform/lazyCode', name)),
);

const withParts = (src, file) =>
  buildSync({
    stdin: { contents: src, resolveDir: dirname(file), sourcefile: file, loader: 'ts' },
    bundle: true,
    write: false,
    format: 'esm',
    mainFields: ['module', 'main'],
  }).outputFiles[0].text;

exports.transform = (input) => {
  const file = resolve(root, input.filename);
  const src = files.includes(file)
    ? withParts(input.src, file)
    : withShorterSearch(input.src, file);
  // In browsers the measures never change.
  const own = input.options.platform === 'web' ? [] : [measuredValues];
  return expo.transform({ ...input, src, plugins: [...own, ...(input.plugins ?? [])] });
};

/** Results of another version of a library, or of this file, must not be taken from the cache. */
exports.getCacheKey = (options) =>
  createHash('md5')
    .update(expo.getCacheKey(options))
    .update(readFileSync(resolve(root, 'package-lock.json')))
    .update(readFileSync(measuredValues))
    .update(readFileSync(findMeasuredValues))
    .update(readFileSync(contextSearch))
    .update([...exportedValues].join())
    .digest('hex');
