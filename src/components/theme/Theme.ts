/**
 * Every colour, size and shared style of the app, read as one namespace: `import * as Theme from '../theme/Theme'`.
 * It keeps no state and never changes after it has loaded.
 */
export * from './alpha';
export * from './channelColors';
export * from './colors';
export * from './commonStyles';
export * from './createStyle';
export * from './depth';
export * from './metrics';
export * from './motion';
export * from './sizes';
