const { withAppBuildGradle } = require('expo/config-plugins');

/** Gradle itself stops a release build whose key has no file. */
const RELEASE_KEY = `    signingConfigs {
        release {
            def told = ['node', 'scripts/releaseKey.cjs'].execute(null, rootDir.parentFile).text
            def key = new groovy.json.JsonSlurper().parseText(told)
            if (key.ANDROID_KEYSTORE) storeFile rootDir.parentFile.toPath().resolve(key.ANDROID_KEYSTORE).toFile()
            storePassword key.ANDROID_KEYSTORE_PASSWORD
            keyAlias key.ANDROID_KEY_ALIAS
            keyPassword key.ANDROID_KEY_PASSWORD
        }
`;

const BEFORE = /^ {4}signingConfigs \{\n/m;
const PUBLIC_KEY = /(\n {8}release \{[^}]*signingConfig signingConfigs\.)debug/;

const toOwnKey = (gradle) => {
  if (gradle.includes(RELEASE_KEY)) return gradle;
  if (!BEFORE.test(gradle) || !PUBLIC_KEY.test(gradle))
    throw new Error('plugins/withReleaseKey.js doesn’t know this build.gradle');
  return gradle.replace(PUBLIC_KEY, '$1release').replace(BEFORE, RELEASE_KEY);
};

/** The template signs releases with a key that everybody has: anyone could sign an update, and WeChat refuses it. */
module.exports = (config) =>
  withAppBuildGradle(config, (change) => {
    change.modResults.contents = toOwnKey(change.modResults.contents);
    return change;
  });
