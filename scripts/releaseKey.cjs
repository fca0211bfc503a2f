const { existsSync, readFileSync } = require('node:fs');
const { join } = require('node:path');
const { parseEnv } = require('node:util');

/** Passes the release signing key to Gradle, which reads the environment but no `.env`. */
const file = join(__dirname, '..', '.env');
const kept = existsSync(file) ? parseEnv(readFileSync(file, 'utf8')) : {};
const names = ['ANDROID_KEYSTORE', 'ANDROID_KEYSTORE_PASSWORD', 'ANDROID_KEY_ALIAS', 'ANDROID_KEY_PASSWORD'];
console.log(JSON.stringify(Object.fromEntries(names.map((name) => [name, process.env[name] || kept[name]]))));
