/**
 * What some packages use of React Native. Importing all of it would load all of it in the browser. If a later version
 * of them needs another name, the build fails.
 */
import {
  Animated,
  I18nManager,
  InteractionManager,
  PixelRatio,
  Platform,
  RefreshControl,
  ScrollView,
  Text,
  View,
} from 'react-native';

const used = {
  __esModule: true,
  Animated,
  I18nManager,
  InteractionManager,
  PixelRatio,
  Platform,
  RefreshControl,
  ScrollView,
  Text,
  View,
};

module.exports = new Proxy(used, {
  get(names, name) {
    if (name in names || typeof name === 'symbol') return names[name];
    throw new Error(`A package wants React Native's ${name}: add it to usedReactNative.js`);
  },
});
