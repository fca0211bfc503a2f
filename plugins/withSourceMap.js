const { appendFileSync, readFileSync } = require('node:fs');
const { join } = require('node:path');
const { withDangerousMod } = require('expo/config-plugins');

const SETTING = '\nexport SOURCEMAP_FILE=ios/main.jsbundle.map\n';

/** Builds for iPhones write a source map only if they are told where, those for Android always. */
module.exports = (config) =>
  withDangerousMod(config, [
    'ios',
    (change) => {
      const file = join(change.modRequest.platformProjectRoot, '.xcode.env');
      if (!readFileSync(file, 'utf8').includes(SETTING)) appendFileSync(file, SETTING);
      return change;
    },
  ]);
