import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { chinaNow, ChinaTime } from '../../framework/date/ChinaTime';
import { changes, type Changes } from '../../framework/events/changes';
import { foreground } from '../../framework/events/foreground';
import { monotonicNow } from '../../platform/monotonicClock';

/** How long the screen has been out of sight: covered by another one, or with the whole app. */
export interface Return {
  minutesAway: number;
  isNewDay: boolean;
}

/** How long people are away before what a screen shows is too old for them. */
export type Away = 'a moment' | '5 minutes' | 'an hour' | 'overnight';

const isLongEnough: Record<Away, (back: Return) => boolean> = {
  'a moment': () => true,
  '5 minutes': ({ minutesAway }) => minutesAway >= 5,
  'an hour': ({ minutesAway }) => minutesAway >= 60,
  overnight: ({ isNewDay }) => isNewDay,
};

/** `back`: people have just come back to the screen. Then `told` may be empty. */
export type Look<Name extends keyof Changes> = (told: readonly Changes[Name][], back?: Return) => unknown;

const MINUTE = 60_000;

const returnAfter = (leftAt: number): Return => {
  const away = monotonicNow() - leftAt;
  const now = chinaNow();
  return { minutesAway: away / MINUTE, isNewDay: !now.isSame(new ChinaTime(now.milliseconds - away), 'day') };
};

/**
 * Tells what has been changed while the screen can be seen. One that is covered hears all of it when people come back,
 * and of the return itself: a second phone may have been busy. News wait for the promise that `look` gives, and for the
 * screen's `first` load, so that nothing is loaded twice at a time. Without a name it hears of returns only.
 */
export const hearChanges = <Name extends keyof Changes>(
  name: Name | undefined,
  look: Look<Name>,
  navigation?: NavigationProp<ParamListBase>,
  first?: Promise<unknown>,
): (() => void) => {
  const isInSight = (): boolean => navigation?.isFocused() !== false;
  let told: Changes[Name][] = [];
  let leftAt = isInSight() ? undefined : monotonicNow();
  let back: Return | undefined;
  let isTelling = false;

  const tell = async (): Promise<void> => {
    if (isTelling) return;
    isTelling = true;
    // What comes at the same moment is one piece of news.
    await first?.catch(() => undefined);
    while ((back || told.length > 0) && isInSight()) {
      const news = [told, back] as const;
      [told, back] = [[], undefined];
      try {
        await look(...news);
      } catch (error) {
        console.log('未更新', name, error);
      }
    }
    isTelling = false;
  };
  const leave = (): void => {
    leftAt ??= monotonicNow();
  };
  const comeBack = (): void => {
    if (leftAt === undefined || !isInSight()) return;
    back = returnAfter(leftAt);
    leftAt = undefined;
    void tell();
  };

  const stops = [
    foreground.on('left', leave),
    foreground.on('returned', comeBack),
    name &&
      changes.on(name, (change) => {
        told.push(change);
        void tell();
      }),
    navigation?.addListener('blur', leave),
    // A screen that opens gets the focus, too.
    navigation?.addListener('focus', comeBack),
  ];
  return () => {
    for (const stop of stops) if (stop) stop();
    [told, back] = [[], undefined];
  };
};

/** Loads again for people who come back to the screen after so long. What fails leaves what they see. */
export const reloadAfter = (
  away: Away,
  reload: () => unknown,
  navigation?: NavigationProp<ParamListBase>,
): (() => void) => hearChanges(undefined, (_told, back) => back && isLongEnough[away](back) && reload(), navigation);
