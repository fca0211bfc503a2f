import { getPathFromState, type LinkingOptions, type ParamListBase } from '@react-navigation/native';
import { Platform } from 'react-native';
import { ROUTES, TabRouteMap } from '../navigation/routeNames';

const tabNames: readonly string[] = Object.values(TabRouteMap);

/** "ROUTES_ITEM_DETAIL" stands at "/item-detail". */
const addressOf = (name: string): string => name.replace('ROUTES_', '').toLowerCase().replaceAll('_', '-');

const screens = Object.values(ROUTES)
  .filter((name) => !tabNames.includes(name))
  .map((name) => [name, addressOf(name)]);

/** A picture that goes from screen to screen as data is too long for an address, and nobody else's business. */
const withoutPictures = (address: string): string =>
  address.replaceAll(/(?<=[?&])\w+=data%3A[^&]*&?/g, '').replace(/[?&]$/, '');

/**
 * Addresses for the browser, so that its back button works and a screen can be opened by name in development. On
 * phones, links from outside are read by the app's own link table.
 */
export const linking: LinkingOptions<ParamListBase> | undefined =
  Platform.OS === 'web'
    ? {
        prefixes: [],
        getPathFromState: (state, options) => withoutPictures(getPathFromState(state, options)),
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
