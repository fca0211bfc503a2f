import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import * as usedTslib from './usedTslib';

const lists = 'node_modules/@shopify/flash-list/dist';

test("the lists' library finds every helper that it asks for", () => {
  const code = readdirSync(lists, { recursive: true, encoding: 'utf8' })
    .filter((name) => name.endsWith('.js') && !name.includes('__tests__'))
    .map((name) => readFileSync(join(lists, name), 'utf8'))
    .join('\n');
  const imported = new Set(Array.from(code.matchAll(/\btslib_1\.(\w+)/g), ([, name]) => name));
  expect(imported).toContain('__read');
  expect([...imported].filter((name) => !(name! in usedTslib))).toEqual([]);
});
