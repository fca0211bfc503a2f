const { withAppBuildGradle } = require('expo/config-plugins');

/** Gradle itself stops a release build whose key has no file. */
const RELEASE_KEY = `    signingConfigs {
        release {
            def keystore = System.getenv('ANDROID_KEYSTORE')
            if (keystore) storeFile rootDir.parentFile.toPath().resolve(keystore).toFile()
            storePassword System.getenv('ANDROID_KEYSTORE_PASSWORD')
            keyAlias System.getenv('ANDROID_KEY_ALIAS')
            keyPassword System.getenv('ANDROID_KEY_PASSWORD')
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
