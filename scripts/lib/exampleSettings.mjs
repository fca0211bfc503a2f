import { readFileSync } from 'node:fs';

export const SOME_SITE = 'https://build.tavo.test';

const names = [...readFileSync('.env.example', 'utf8').matchAll(/^(EXPO_PUBLIC_(?!ENV|SANDBOX)\w+)=/gm)];

/** Example settings, complete enough for a release build. The sandbox understands the resulting calls. */
export const exampleSettings = {
  ...Object.fromEntries(
    names.map(([, name]) => [name, /HOST|LINK|SITE|FORM|API/.test(name) ? SOME_SITE : 'build.tavo.test']),
  ),
  EXPO_PUBLIC_ENV: 'production',
  EXPO_PUBLIC_GATEWAY: `${SOME_SITE}/v5`,
  EXPO_PUBLIC_GATEWAY_SPARE: `${SOME_SITE}/v5`,
  EXPO_PUBLIC_HOSTS: ['api', 'seller', 'vip'].map((service) => `${service}=${SOME_SITE}/${service}`).join(';'),
  EXPO_PUBLIC_GATEWAY_KEY: 'tavohome',
  EXPO_PUBLIC_GATEWAY_APP_ID: 'sandbox',
  EXPO_PUBLIC_GATEWAY_APP_SECRET: 'U2FsdGVkX18cs04L8aO60gVQlXT9NsEclQvEXWklIO8=',
  EXPO_PUBLIC_SIGNATURE_SEPARATORS: '!@#$',
  EXPO_PUBLIC_TOKEN_WORD: 'getaccesstoken',
};
