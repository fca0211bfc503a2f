const { resolve } = require('node:path');

/**
 * Library modules that the app loads but never runs, by library, without their folders. The app has its own headers and
 * its own tab bar.
 */
const unused = {
  everywhere: {
    '@react-navigation/bottom-tabs': ['BottomTabItem'],
    '@react-navigation/elements': [
      'Badge',
      'Button',
      'Header',
      'HeaderBackButton',
      'HeaderButton',
      'Label',
      'MissingIcon',
      'PlatformPressable',
      'Text',
    ],
    '@react-navigation/native': [
      'Link',
      'createStandardNavigationFactories',
      'createStaticNavigation',
      'useLinkProps',
      'useLinkTo',
      'useScrollToTop',
    ],
    '@react-navigation/routers': ['DrawerRouter'],
    '@react-navigation/stack': ['Header', 'HeaderStyleInterpolators'],
    '@shopify/flash-list': [
      'AutoScrollHelper',
      'JSFPSMonitor',
      'useBenchmark',
      'useDataMultiplier',
      'useFlatListBenchmark',
    ],
    // Sockets connect as such at once, without polling first.
    'engine.io-client': ['polling-fetch', 'polling-xhr', 'polling-xhr.node', 'webtransport'],
    'react-native-screens': ['ScreenStackHeaderConfig', 'ScreenStackItem'],
  },
  browser: {
    'react-native-web': ['AnimatedFlatList', 'AnimatedSectionList'],
  },
  phone: {
    // All long lists use FlashList, which the linter checks.
    '@react-native/virtualized-lists': [
      'FillRateHelper',
      'ListMetricsAggregator',
      'VirtualizedList',
      'VirtualizedSectionList',
    ],
    'react-native': [
      'ActionSheetIOS',
      'Button',
      'DrawerLayoutAndroid',
      'FlatList',
      'InputAccessoryView',
      'LayoutConformance',
      'Modal',
      'PushNotificationIOS',
      'SectionList',
      'Switch',
      'ToastAndroid',
      'TouchableHighlight',
      'TouchableNativeFeedback',
      'TouchableOpacity',
      'Virtual',
      'VirtualCollectionView',
      'VirtualColumn',
      'VirtualColumnGenerator',
      'VirtualRow',
      'VirtualView',
      // Hermes has generators.
      'regenerator-runtime/runtime',
    ],
    // Functions of former versions, which only say that they are gone.
    'expo-contacts': ['legacyWarnings'],
    'expo-file-system': ['legacyWarnings'],
    'expo-media-library': ['legacyWarnings'],
    'react-native-gesture-handler': [
      'DrawerLayout',
      'GestureButtons',
      'GestureComponents',
      'Pressable',
      'Swipeable',
      'Text',
      'touchables',
    ],
    // QR codes are drawn without a logo, whose SVG file would need a whole CSS parser.
    'react-native-qrcode-svg': ['css'],
    'react-native-screens': ['ScreenStack', 'SearchBar', 'tabs'],
    'react-native-share': ['Button', 'Overlay', 'ShareSheet', 'Sheet'],
    // No drawing uses a transform text such as "rotate(90)".
    'react-native-svg': ['transformToRn', 'xml'],
  },
};

const usedReactNative = { 'react-native-web/dist/index': './src/platform/lazyCode/usedReactNative.js' };

/** Modules that are replaced with our own file. */
const replaced = {
  everywhere: {
    '@react-navigation/core': { StaticNavigation: './src/platform/lazyCode/usedStaticNavigation.js' },
    '@react-navigation/stack': { color: './src/platform/lazyCode/usedColor.ts' },
    '@shopify/flash-list': { tslib: './src/platform/lazyCode/usedTslib.js' },
  },
  browser: {
    '@react-navigation/stack': {
      CardA11yWrapper: './src/platform/screenCover/CardA11yWrapper.tsx',
      CardContent: './src/platform/screenCover/CardContent.tsx',
      ...usedReactNative,
    },
    '@shopify/flash-list': usedReactNative,
  },
  phone: {},
};

const toRules = (place) => [
  ...Object.entries(unused[place]).flatMap(([library, names]) =>
    names.map((name) => ({ library, name, resolution: { type: 'empty' } })),
  ),
  ...Object.entries(replaced[place]).flatMap(([library, files]) =>
    Object.entries(files).map(([name, file]) => ({
      library,
      name,
      resolution: { type: 'sourceFile', filePath: resolve(__dirname, '../..', file) },
    })),
  ),
];

const rules = { browser: toRules('browser'), phone: toRules('phone') };
for (const rule of toRules('everywhere')) {
  rules.browser.push({ ...rule });
  rules.phone.push({ ...rule });
}

const rulesFor = (platform) => (platform === 'web' ? rules.browser : rules.phone);

/** The replacement for a module that a library imports, if there is one. */
exports.findSubstitute = (origin, asked, platform) => {
  const module = `/${asked.replace(/\.js$/, '')}`;
  const rule = rulesFor(platform).find(
    (one) => module.endsWith(`/${one.name}`) && origin.includes(`/node_modules/${one.library}/`),
  );
  if (rule) rule.isUsed = true;
  return rule?.resolution;
};

/**
 * Wraps a serializer. After an update a library may rename its modules, so that they are loaded again: the build warns,
 * and `npm run bench firstLoad` shows whether it matters.
 */
exports.checkRules = (serialize) =>
  Object.assign((entry, preModules, graph, options) => {
    const idle = options.dev ? [] : rulesFor(graph.transformOptions.platform).filter((rule) => !rule.isUsed);
    const names = idle.map(({ library, name }) => `${name} of ${library}`).join('\n');
    if (names) console.warn(`scripts/lib/libraryModules.cjs names modules that nothing asks for:\n${names}`);
    return serialize(entry, preModules, graph, options);
  }, serialize);

/**
 * Expo's web streams run at every start, for a `fetch` that this app doesn't use on phones: React Native's own needs
 * none.
 */
const STREAMS = /expo[\\/]virtual[\\/]streams\.js$/;

exports.withoutStreams = (serialize) =>
  Object.assign(
    (entry, preModules, graph, options) =>
      serialize(
        entry,
        preModules.filter(({ path }) => !STREAMS.test(path)),
        graph,
        options,
      ),
    serialize,
  );
