/**
 * Every colour, size and shared style of the app, in one namespace: `import * as Theme from '../theme/Theme'`. Only the
 * screen's dimensions change after it has loaded: when a phone is folded, or the system's bars grow.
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
