import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { Platform } from 'react-native';
import type { SendHttp } from './types';

const library = 'react-native-ssl-public-key-pinning';
const apartFetch = 'expo/fetch';
/** Past the browser's version, which stands first here. */
const phones = './index.ts';

const OURS = 'our-key=';
const request = { url: 'https://gateway.test/a', method: 'GET', headers: {}, timeout: 1000 };

let sendHttp: SendHttp;
/** The key that the server shows. */
let shown: string;

/** iPhones look at the key only when a connection is made. */
let hasConnection = false;

/** As the library has them on phones: it looks at the keys of all connections to these hosts. */
let pinned: Record<string, { publicKeyHashes: string[] }> = {};
let tellRefusal: ((event: { serverHostname: string }) => void) | undefined;

class PhoneXhr {
  status = 200;
  responseText = '{}';
  onload?: () => void;
  onerror?: () => void;
  onloadend?: () => void;
  open = () => undefined;
  setRequestHeader = () => undefined;
  getAllResponseHeaders = () => '';
  send = () => {
    const pins = pinned['gateway.test']?.publicKeyHashes;
    const isRefused = !hasConnection && pins !== undefined && !pins.includes(shown);
    hasConnection = Platform.OS === 'ios' && !isRefused;
    if (isRefused) tellRefusal?.({ serverHostname: 'gateway.test' });
    setTimeout(() => {
      (isRefused ? this.onerror : this.onload)?.();
      this.onloadend?.();
    });
  };
}

beforeEach(async () => {
  vi.stubGlobal('XMLHttpRequest', PhoneXhr);
  // Its connections are its own; the global one shares those of XMLHttpRequest.
  vi.doMock(apartFetch, () => ({ fetch: async () => new Response('{}') }));
  vi.doMock(library, () => ({
    initializeSslPinning: async (hosts: typeof pinned) => void (pinned = hosts),
    disableSslPinning: async () => void (pinned = {}),
    addSslPinningErrorListener: (listener: typeof tellRefusal) => {
      tellRefusal = listener;
      return { remove: () => (tellRefusal = undefined) };
    },
  }));
  ({ sendHttp } = (await import(phones)) as { sendHttp: SendHttp });
});

afterAll(() => {
  vi.doUnmock(library);
  vi.doUnmock(apartFetch);
});

it.each([
  ['a server with one of our keys', OURS, [OURS], { status: 200 }],
  ['a server with another key', 'their-key=', [OURS], { name: 'CertificatePinningError' }],
  ['any server where no key is asked for', 'their-key=', undefined, { status: 200 }],
])('a phone that speaks to %s', async (_what, key, pins, outcome) => {
  shown = key;
  const { signal } = new AbortController();
  expect(await sendHttp({ ...request, signal, pins }).catch((error: unknown) => error)).toMatchObject(outcome);
});

it('an iPhone checks the key also after a request to the same server that goes without', async () => {
  const { OS } = Platform;
  Object.assign(Platform, { OS: 'ios' });
  shown = 'their-key=';
  const { signal } = new AbortController();
  try {
    expect(await sendHttp({ ...request, signal, isApart: true })).toMatchObject({ status: 200 });
    await expect(sendHttp({ ...request, signal, pins: [OURS] })).rejects.toThrow('Certificate pinning failure');
  } finally {
    Object.assign(Platform, { OS });
  }
});
