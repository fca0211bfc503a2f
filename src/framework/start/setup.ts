import { AppRegistry } from 'react-native';
import type { Middleware } from 'redux';
import { watchBrowserBack } from '@/components/overlay/backKey';
import { Toast } from '@/components/overlay/Toast';
import * as Theme from '@/components/theme/Theme';
import type { BuildConfig } from '../config/buildConfig';
import { setBuildFlags } from '../config/buildFlags';
import { Navigator, type Router } from '../navigation/Navigator';
import { clearConsole } from '../persistence/clearConsole';
import { initOptions } from '../persistence/initOptions';
import { Persistor } from '../persistence/Persistor';
import { rehydration } from '../persistence/rehydration';
import type { BranchReducer } from '../store/branchReducer';
import { Store } from '../store/Store';
import { AppRoot } from './AppRoot';
import { injectServices } from './injectServices';
import { navReducer } from './navReducer';

interface SetupOptions {
  entryRoute: string;
  router: Router;
  state: Record<string, unknown>;
  middlewares: Middleware[];
  reducers: Record<string, BranchReducer>;
  persistWL: Record<string, readonly string[]>;
  persistRehydrationCompleted: (() => void)[];
}

/** Sets up the Navigator and the Store, starts persistence and registers the app's root. */
export const setup = (config: BuildConfig, options: SetupOptions): void => {
  setBuildFlags(config.env);
  if (__PROD__) clearConsole();

  new Navigator(options.router);
  Navigator.showNotice = (text, seconds) => Toast.info(text, seconds);
  Navigator.windowColor = Theme.color_background_gray;

  watchBrowserBack();
  injectServices();

  const { store } = new Store({ ...initOptions(options, navReducer), enhancers: [rehydration] });
  AppRoot.persistRehydrationCompleted = options.persistRehydrationCompleted;
  Persistor.init(store, options.persistWL, [AppRoot.persistCompleted]);
  AppRegistry.registerComponent(config.name, () => AppRoot);
};
