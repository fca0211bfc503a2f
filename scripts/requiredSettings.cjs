const { readFileSync } = require('node:fs');
const { join } = require('node:path');
const { parseEnv } = require('node:util');

const example = Object.entries(parseEnv(readFileSync(join(__dirname, '..', '.env.example'), 'utf8')));
const required = example
  .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
  .flatMap(([name, form]) => form.split(';').map((part) => ({ name, part })));

/** With fewer, such as a text that ends at an unquoted #, the gateway refuses each call. */
const SEPARATORS = { name: 'EXPO_PUBLIC_SIGNATURE_SEPARATORS', count: 4 };

/** An example such as "api=https://…;seller=https://…" demands each of its addresses. */
const isGiven = ({ name, part }, value = '') => {
  if (name === SEPARATORS.name) return value.length === SEPARATORS.count;
  return part ? new RegExp(`(^|;)\\s*${part.replace('…', '[^;…\\s]+')}\\s*(;|$)`).test(value) : value.trim() !== '';
};

/** Stops a build for the real platform that lacks a setting. */
module.exports = ({ NODE_ENV, EXPO_PUBLIC_ENV, ...settings }) => {
  const isForSandbox = EXPO_PUBLIC_ENV === 'sandbox' || NODE_ENV !== 'production';
  if (isForSandbox && !settings.EXPO_PUBLIC_GATEWAY) return;
  const missing = required.filter(({ name, part }) => !isGiven({ name, part }, settings[name]));
  if (missing.length > 0)
    throw new Error(
      `This build lacks settings, which .env.example explains:\n${missing.map(({ name, part }) => `${name}=${part}`).join('\n')}`,
    );
};
