/**
 * Every colour, size and shared style of the app, read as one namespace: `import * as Theme from '../theme/Theme'`.
 * Only the measures of the screen change after it has loaded: when a phone is folded, or the system's bars grow.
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
