import { getPathFromState, getStateFromPath, type LinkingOptions, type ParamListBase } from '@react-navigation/native';
import { Platform } from 'react-native';
import { isPrivateParam } from '../navigation/isPrivateParam';
import { TabRouteMap } from '../navigation/routeNames';
import { screenSources } from './areas';

const tabNames: readonly string[] = Object.values(TabRouteMap);

/** "ROUTES_ITEM_DETAIL" stands at "/item-detail". */
const addressOf = (name: string): string => name.replace('ROUTES_', '').toLowerCase().replaceAll('_', '-');

const screens = Object.keys(screenSources).map((name) => [name, addressOf(name)]);

/** The browser keeps addresses: a password or a picture that goes from screen to screen must not get into one. */
const withoutPrivateParams = (address: string): string => {
  const [path = '', query = ''] = address.split('?');
  const shown = query.split('&').filter((pair) => {
    const [name = '', value] = pair.split('=');
    return name !== '' && !isPrivateParam(name, value);
  });
  return [path, ...(shown.length > 0 ? [shown.join('&')] : [])].join('?');
};

/** Records and callbacks have no text that a screen could read again. */
const isReadable = (value: unknown): boolean =>
  typeof value !== 'function' && (typeof value !== 'object' || Array.isArray(value));

const withoutRecords = <State extends { routes: readonly { params?: object }[] }>(state: State): State => ({
  ...state,
  routes: state.routes.map((route) => ({
    ...route,
    params: Object.fromEntries(Object.entries(route.params ?? {}).filter(([, value]) => isReadable(value))),
  })),
});

/**
 * Addresses for the browser, so that its back button works and a screen can be opened by name in development. On
 * phones, links from outside are read by the app's own link table.
 */
export const linking: LinkingOptions<ParamListBase> | undefined =
  Platform.OS === 'web'
    ? {
        prefixes: [],
        // Without an address nothing has to be looked up at the start.
        getStateFromPath: (path, options) => (path === '/' ? undefined : getStateFromPath(path, options)),
        getPathFromState: (state, options) => withoutPrivateParams(getPathFromState(withoutRecords(state), options)),
        config: {
          initialRouteName: 'ROUTES_MAIN',
          screens: {
            ...Object.fromEntries(screens),
            ROUTES_MAIN: {
              path: '',
              screens: Object.fromEntries(
                tabNames.map((name) => [name, name === 'Home' ? '' : `tab/${name.toLowerCase()}`]),
              ),
            },
          },
        },
      }
    : undefined;
