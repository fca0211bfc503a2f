import { expect, it } from 'vitest';
import * as kit from './index';

it('has everything that it names: an import circle would leave gaps', () => {
  const gaps = Object.entries(kit).filter(([, value]) => value === undefined);
  expect(gaps).toEqual([]);
});
