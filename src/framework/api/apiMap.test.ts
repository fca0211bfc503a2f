import { expect, it } from 'vitest';
import { apiMap } from './apiMap';
import type { ApiMapEntry } from './table/entry';

it('has an id of its own for every call', () => {
  const ids = Object.entries(apiMap).flatMap(([namespace, calls]) =>
    Object.entries<ApiMapEntry>(calls).map(([name, { interfaceId }]) => ({
      name: `${namespace}.${name}`,
      interfaceId,
    })),
  );
  const first = new Map(ids.toReversed().map(({ name, interfaceId }) => [interfaceId, name]));
  expect(ids.filter(({ name, interfaceId }) => first.get(interfaceId) !== name)).toEqual([]);
});
