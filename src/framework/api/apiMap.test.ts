import { expect, it } from 'vitest';
import { buildConfig } from '../config/buildConfig';
import { shouldRedirectToGateway } from './actionName';
import { apiMap } from './apiMap';
import { initUrl } from './HostClient';
import type { ApiMapEntry } from './table/entry';

it.each(Object.entries(apiMap))('knows the service of every call of %s', (_name, calls) => {
  for (const { url } of Object.values<ApiMapEntry>(calls))
    if (!shouldRedirectToGateway(url)) expect(initUrl(url, buildConfig.host.prod)).toMatch(/^http|^\//);
});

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
