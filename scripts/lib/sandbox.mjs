import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';

const outfile = resolve('.cache/sandbox.mjs');

export const bundleOptions = {
  entryPoints: ['sandbox/main.ts'],
  outfile,
  bundle: true,
  platform: 'node',
  format: 'esm',
  packages: 'external',
  sourcemap: 'inline',
  logLevel: 'warning',
};

/** The sandbox's own code, ready to run: `const { Sandbox, serve } = await loadSandbox()`. */
export const loadSandbox = async () => {
  const { build } = await import('esbuild');
  await build(bundleOptions);
  return import(pathToFileURL(outfile));
};
