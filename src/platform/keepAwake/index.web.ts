import type { KeepAwake } from './types';

/** A browser goes on while the display is off. */
export const keepAwake: KeepAwake = () => () => undefined;
