import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { AppState } from 'react-native';
import { changes, type Changes } from '../../framework/events/changes';

/** `isBack`: people have just come back to the screen. Then `told` may be empty. */
export type Look<Name extends keyof Changes> = (told: readonly Changes[Name][], isBack: boolean) => unknown;

/**
 * Tells what has been changed while the screen can be seen. One that is covered hears all of it when people come back,
 * and of the return itself: a second phone may have been busy. News wait for the promise that `look` gives, and for the
 * screen's `first` load, so that nothing is loaded twice at a time.
 */
export const hearChanges = <Name extends keyof Changes>(
  name: Name,
  look: Look<Name>,
  navigation?: NavigationProp<ParamListBase>,
  first?: Promise<unknown>,
): (() => void) => {
  let told: Changes[Name][] = [];
  let isBack = false;
  let wasCovered = navigation?.isFocused() === false;
  let isTelling = false;

  const tell = async (): Promise<void> => {
    if (isTelling) return;
    isTelling = true;
    // What comes at the same moment is one piece of news.
    await first?.catch(() => undefined);
    while ((isBack || told.length > 0) && navigation?.isFocused() !== false) {
      const news = [told, isBack] as const;
      [told, isBack] = [[], false];
      try {
        await look(...news);
      } catch (error) {
        console.log('未更新', name, error);
      }
    }
    isTelling = false;
  };
  const comeBack = (): void => {
    isBack = true;
    void tell();
  };

  const phone = AppState.addEventListener('change', (state) => state === 'active' && comeBack());
  const stops = [
    () => phone.remove(),
    changes.on(name, (change) => {
      told.push(change);
      void tell();
    }),
    navigation?.addListener('blur', () => (wasCovered = true)),
    // A screen that opens gets the focus, too.
    navigation?.addListener('focus', () => wasCovered && comeBack()),
  ];
  return () => {
    stops.forEach((stop) => stop?.());
    [told, isBack] = [[], false];
  };
};
