import { customBackHandler } from '@/framework/navigation/backHandlers';

/** Closes what lies over the screens, as the back key would: what it doesn't close has to be answered and stays. */
export const closeOverlays = (): void =>
  customBackHandler
    .filter(({ overlay }) => overlay)
    .toReversed()
    .forEach(({ handler }) => handler?.());
