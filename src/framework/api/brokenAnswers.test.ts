import { beforeEach, expect, it, vi } from 'vitest';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { ApiClient } from './ApiClient';
import { apiMap } from './apiMap';
import { RequestError } from './RequestError';

type AnyCall = () => Promise<unknown>;

const names = Object.entries(apiMap).flatMap(([namespace, entries]) =>
  Object.keys(entries).map((name) => [namespace, name] as const),
);

const page = '<html><body>502 Bad Gateway</body></html>';

const cutOff = (): Response =>
  Object.assign(new Response('{"code":0,'), { text: () => Promise.reject(new TypeError('terminated')) });

const brokenAnswers: Record<string, [() => Response | Promise<Response>, Partial<RequestError>]> = {
  'no body': [() => new Response(''), { name: 'JsonParseError', httpCode: 200 }],
  null: [() => new Response('null'), { code: -1 }],
  'a text': [() => new Response('"OK"'), { code: -1 }],
  'a list': [() => new Response('[]'), { code: -1 }],
  'a record without a code': [() => new Response('{"data":{}}'), { code: -1 }],
  'a code of the wrong type': [() => new Response('{"code":{},"msg":[]}'), { code: -1 }],
  'half of the JSON': [() => new Response('{"code":0,"da'), { name: 'JsonParseError' }],
  'a web page': [() => new Response(page), { name: 'JsonParseError', response: page, msg: '' }],
  'HTTP 500': [() => new Response('', { status: 500 }), { code: 500 }],
  'HTTP 502 with a web page': [() => new Response(page, { status: 502 }), { code: 502 }],
  'HTTP 500 that claims success': [() => new Response('{"code":0}', { status: 500 }), { code: 500 }],
  'HTTP 204': [() => new Response(null, { status: 204 }), { code: 204 }],
  'no connection': [() => Promise.reject(new TypeError('Failed to fetch')), { code: 777 }],
  'a connection lost half way': [cutOff, { code: 777 }],
  'no answer in time': [() => new Promise(() => undefined), { code: -777 }],
};

startSandbox();

beforeEach(() => {
  vi.useFakeTimers();
});

it.each(Object.entries(brokenAnswers))('every call fails properly on %s', async (_case, [answer, expected]) => {
  // The gateway's clock and the access token are there.
  await ApiClient.site.getSiteList();
  vi.stubGlobal('fetch', async () => answer());

  const outcomes = names.map(async ([namespace, name]) => {
    const call = (ApiClient[namespace as keyof typeof apiMap] as unknown as Record<string, AnyCall>)[name];
    const outcome = await call?.().catch((error: unknown) => error);
    return outcome instanceof RequestError ? outcome : `${namespace}.${name} gave ${String(outcome)}`;
  });
  // The renewal of a login has the longest time.
  await vi.advanceTimersByTimeAsync(60_000);
  for (const outcome of await Promise.all(outcomes)) expect(outcome).toMatchObject(expected);
});
