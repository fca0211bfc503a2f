import { expect, test } from 'vitest';
import { apiMap } from './apiMap';
import type { ApiMapEntry } from './table/entry';

const entries = Object.values(apiMap).flatMap((namespace) => Object.values<ApiMapEntry>(namespace));
const ids = entries.map(({ interfaceId }) => interfaceId);
const countOf = (method: string) => entries.filter((entry) => entry.method === method).length;

// The platform's own figures: they show a call that got lost or was written twice.
test.each([
  ['namespaces', Object.keys(apiMap).length, 40],
  ['entries', entries.length, 486],
  ['different interface ids', new Set(ids).size, 486],
  ['lowest interface id', Math.min(...ids), 281],
  ['highest interface id', Math.max(...ids), 9169],
  ['GET', countOf('GET'), 224],
  ['POST', countOf('POST'), 260],
  ['PUT', countOf('PUT'), 2],
])('%s', (_what, actual, expected) => {
  expect(actual).toBe(expected);
});
