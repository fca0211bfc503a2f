import { expect, it } from 'vitest';
import { isBeforeCookies, versionNumber } from './lastVersion';

it.each([
  ['v5.1.4', 514, false],
  ['5.1.3', 513, true],
  ['v6.6.62', 722, false],
  ['', 0, true],
  [undefined, 0, true],
])('%s counts as %i', (version, number, isOld) => {
  expect([versionNumber(version), isBeforeCookies(version)]).toEqual([number, isOld]);
});
