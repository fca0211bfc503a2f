const { resolve } = require('node:path');

/**
 * What libraries load of their own, or of another package, and the app never runs: by library, the names of the modules
 * without their folders. Screens have headers of our own, and the tabs their own bar.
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
    '@react-navigation/stack': ['Header'],
    '@shopify/flash-list': [
      'AutoScrollHelper',
      'JSFPSMonitor',
      'useBenchmark',
      'useDataMultiplier',
      'useFlatListBenchmark',
    ],
    'react-native-screens': ['ScreenStackHeaderConfig', 'ScreenStackItem'],
  },
  browser: {
    'react-native-web': ['AnimatedFlatList', 'AnimatedSectionList'],
  },
  phone: {
    // Long lists are FlashList's; the linter knows that there are no others.
    '@react-native/virtualized-lists': ['FillRateHelper', 'VirtualizedList', 'VirtualizedSectionList'],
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
    ],
    'react-native-gesture-handler': [
      'DrawerLayout',
      'GestureButtons',
      'GestureComponents',
      'Pressable',
      'Swipeable',
      'Text',
      'touchables',
    ],
    // A code needs no logo, whose SVG file would be read with a whole CSS parser.
    'react-native-qrcode-svg': ['css'],
    'react-native-screens': ['ScreenStack', 'SearchBar', 'tabs'],
    'react-native-share': ['Button', 'Overlay', 'ShareSheet', 'Sheet'],
    // No whole drawing is turned by a text such as "rotate(90)".
    'react-native-svg': ['transformToRn', 'xml'],
  },
};

const usedReactNative = { 'react-native-web/dist/index': './src/platform/lazyCode/usedReactNative.js' };

/** What they get in place of a module: our file. */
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

/** What a library's file gets for a name that it asks for, where that isn't the module itself. */
exports.findSubstitute = (origin, asked, platform) => {
  const module = `/${asked.replace(/\.js$/, '')}`;
  const rule = rulesFor(platform).find(
    (one) => module.endsWith(`/${one.name}`) && origin.includes(`/node_modules/${one.library}/`),
  );
  if (rule) rule.isUsed = true;
  return rule?.resolution;
};

/**
 * Wraps a serializer. After an update a library may name its modules otherwise, and load them again: the build says so, and
 * `npm run bench firstLoad` whether it matters.
 */
exports.checkRules = (serialize) =>
  Object.assign((entry, preModules, graph, options) => {
    const idle = options.dev ? [] : rulesFor(graph.transformOptions.platform).filter((rule) => !rule.isUsed);
    const names = idle.map(({ library, name }) => `${name} of ${library}`).join('\n');
    if (names) console.warn(`scripts/lib/libraryModules.cjs names modules that nothing asks for:\n${names}`);
    return serialize(entry, preModules, graph, options);
  }, serialize);

/** Expo's web streams run at every start, for a `fetch` that phones don't have here: React Native's own needs none. */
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
