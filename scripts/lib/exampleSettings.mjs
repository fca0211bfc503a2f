import { readFileSync } from 'node:fs';
import { hostSettings } from './exampleHosts.mjs';
import { loadTypeScript } from './loadTypeScript.mjs';

const SOME_SITE = 'https://build.tavo.test';

const { sandboxSettings } = await loadTypeScript('src/framework/config/sandboxSettings.ts');
const standIns = sandboxSettings(SOME_SITE);

const names = [...readFileSync('.env.example', 'utf8').matchAll(/EXPO_PUBLIC_(?!ENV|SANDBOX)(\w+)=/g)];

/** Example settings, complete enough for a release build. The sandbox understands the resulting calls. */
export const exampleSettings = {
  ...Object.fromEntries(
    names.map(([, name]) => [
      `EXPO_PUBLIC_${name}`,
      standIns[name] ?? (/LINK|SITE|FORM/.test(name) ? SOME_SITE : 'build.tavo.test'),
    ]),
  ),
  EXPO_PUBLIC_ENV: 'production',
  ...hostSettings,
  EXPO_PUBLIC_SERVICE_PHONE: '400-800-1234',
};
