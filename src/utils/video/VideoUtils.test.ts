import { expect, it } from 'vitest';
import { isOldAndroid } from './VideoUtils';

it.each([
  ['android', '5.1', true],
  ['android', '6.0', false],
  ['android', '14', false],
  ['ios', '5.1', false],
  ['android', '', false],
])('%s %s may fail to play a video: %j', (os, version, isOld) => {
  expect(isOldAndroid(os, version)).toBe(isOld);
});
