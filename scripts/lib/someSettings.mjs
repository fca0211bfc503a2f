import { readFileSync } from 'node:fs';

/** Settings of no real platform, but as many as a release build needs. */
export const someSettings = Object.fromEntries(
  [...readFileSync('.env.example', 'utf8').matchAll(/^(EXPO_PUBLIC_(?!ENV|SANDBOX)\w+)=/gm)].map(([, name]) => [
    name,
    /HOST|GATEWAY$|LINK|SITE|FORM|API/.test(name) ? 'https://build.tavo.test' : 'build.tavo.test',
  ]),
);
