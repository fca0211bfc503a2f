import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { parseEnv } from 'node:util';
import { expect, it, vi } from 'vitest';
import { sandboxSettings } from './sandboxSettings';
import type * as built from './settings';

const checkSettings = createRequire(import.meta.url)('../../../scripts/requiredSettings.cjs') as (
  settings: Record<string, string | undefined>,
) => void;

const namesIn = (file: string): string[] =>
  [...new Set(readFileSync(file, 'utf8').match(/EXPO_PUBLIC_[A-Z0-9_]+/g))].toSorted();

const example = parseEnv(readFileSync('.env.example', 'utf8'));
const hosts = String(example.EXPO_PUBLIC_HOSTS);
const complete = {
  ...Object.fromEntries(Object.keys(example).map((name) => [name, 'given'])),
  EXPO_PUBLIC_HOSTS: hosts.replaceAll('…', 'one.test'),
  EXPO_PUBLIC_SIGNATURE_SEPARATORS: '!#$&',
  NODE_ENV: 'production',
};

it('lists every setting of a build in the example file', () => {
  expect(namesIn('.env.example')).toEqual(namesIn('src/framework/config/settings.ts'));
});

it('asks for a host of each service that the sandbox has one for', () => {
  expect(sandboxSettings('https://…').HOSTS.replaceAll(/…\/\w+/g, '…')).toBe(hosts);
});

it('builds for the real platform only with all that people would miss', () => {
  expect(() => checkSettings(complete)).not.toThrow();
  for (const name of ['NEWS_HOST', 'WECHAT_API', 'SERVICE_PHONE', 'LEGAL_LINES', 'OSS_ENDPOINT'])
    expect(() => checkSettings({ ...complete, [`EXPO_PUBLIC_${name}`]: ' ' })).toThrow(`EXPO_PUBLIC_${name}`);
  const { EXPO_PUBLIC_SIGNATURE_SEPARATORS: unquoted } = parseEnv('EXPO_PUBLIC_SIGNATURE_SEPARATORS=!#$&');
  expect(() => checkSettings({ ...complete, EXPO_PUBLIC_SIGNATURE_SEPARATORS: unquoted })).toThrow('SEPARATORS');
  for (const given of [hosts, complete.EXPO_PUBLIC_HOSTS.replace(/kouling=[^;]*/, 'kouling=')])
    expect(() => checkSettings({ ...complete, EXPO_PUBLIC_HOSTS: given })).toThrow('EXPO_PUBLIC_HOSTS=kouling=');
});

it('needs nothing for the sandbox, but all in a development build with a gateway', () => {
  expect(() => checkSettings({ NODE_ENV: 'production', EXPO_PUBLIC_ENV: 'sandbox' })).not.toThrow();
  expect(() => checkSettings({ NODE_ENV: 'development' })).not.toThrow();
  expect(() => checkSettings({ NODE_ENV: 'development', EXPO_PUBLIC_GATEWAY: 'https://one.test' })).toThrow(
    'NEWS_HOST',
  );
});

it('reads domains and addresses as people write them', async () => {
  vi.stubEnv('EXPO_PUBLIC_PLATFORM_DOMAINS', 'one.com; One.cn;');
  vi.stubEnv('EXPO_PUBLIC_MOBILE_HOST', 'https://m.one.com/ ');
  const file = './settings.ts?written';
  const { settings } = (await import(file)) as typeof built;
  expect([settings.platformDomains, settings.mobileHost]).toEqual([['one.com', 'one.cn'], 'https://m.one.com']);
});
