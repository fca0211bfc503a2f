import './toSorted';
import 'expo';
import { AppRegistry, Platform } from 'react-native';
import { enableScreens } from 'react-native-screens';
import { afterInteractions } from '@/components/base/afterInteractions';
import { splash } from '@/platform/splash';
import { setViewDefaults } from '@/platform/views';
import { routeChangeMiddleware } from '../analytics/Analytics';
import { buildConfig, buildEnv } from '../config/buildConfig';
import { createDefaultState } from './defaultState';
import { persistWhiteList } from './persistWhiteList';
import { entryRoute, routeConfigMap, TabRouteMap } from './routes';
import { setup } from './setup';
import { tabsReady } from './tabsReady';

splash.keepVisible();
setViewDefaults();
enableScreens();

setup(
  { ...buildConfig, ...buildEnv },
  {
    entryRoute,
    router: { routeConfigMap, entryRoute, TabRouteMap },
    state: createDefaultState(),
    middlewares: [routeChangeMiddleware],
    reducers: {},
    persistWL: persistWhiteList,
    persistRehydrationCompleted: [
      async () => {
        await tabsReady;
        await afterInteractions();
        (await import('@/utils/share/UMeng')).setCongfig(buildEnv.env);
      },
    ],
  },
);

// Only for developers: other builds don't load the component catalogue.
if (__DEVELOPMENT__) {
  setTimeout(() => void import('@/screens/storybook/StoryBookEntry').then((entry) => entry.showStoryBookEntry()), 1000);
}

if (Platform.OS === 'web') {
  AppRegistry.runApplication(buildConfig.name, { rootTag: document.getElementById('root') });
}
