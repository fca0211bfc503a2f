import { readFileSync } from 'node:fs';
import { expect, it } from 'vitest';

const namesIn = (file: string): string[] =>
  [...new Set(readFileSync(file, 'utf8').match(/EXPO_PUBLIC_[A-Z0-9_]+/g))].toSorted();

it('lists every setting of a build in the example file', () => {
  expect(namesIn('.env.example')).toEqual(namesIn('src/framework/config/settings.ts'));
});
