import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { chinaNow, ChinaTime } from '../../framework/date/ChinaTime';
import { changes, type Changes } from '../../framework/events/changes';
import { foreground } from '../../framework/events/foreground';
import { monotonicNow } from '../../platform/monotonicClock';

/** How long the screen has been out of sight: covered by another one, or with the whole app. */
export interface Absence {
  minutesAway: number;
  isNewDay: boolean;
}

/** How long people are away before what a screen shows is too old for them. */
export type TimeAway = 'a moment' | '5 minutes' | 'an hour' | 'overnight';

const isLongEnough: Record<TimeAway, (absence: Absence) => boolean> = {
  'a moment': () => true,
  '5 minutes': ({ minutesAway }) => minutesAway >= 5,
  'an hour': ({ minutesAway }) => minutesAway >= 60,
  overnight: ({ isNewDay }) => isNewDay,
};

/** `back`: people have just come back to the screen. Then `told` may be empty. */
export type ChangesHandler<Name extends keyof Changes> = (
  changed: readonly Changes[Name][],
  absence?: Absence,
) => unknown;

const MINUTE = 60_000;

const absenceSince = (leftAt: number): Absence => {
  const away = monotonicNow() - leftAt;
  const now = chinaNow();
  return { minutesAway: away / MINUTE, isNewDay: !now.isSame(new ChinaTime(now.milliseconds - away), 'day') };
};

/**
 * Tells what has been changed while the screen can be seen. One that is covered hears all of it when people come back,
 * and of the return itself: a second phone may have been busy. News wait for the promise that `look` gives, and for the
 * screen's `first` load, so that nothing is loaded twice at a time. Without a name it hears of returns only.
 */
export const subscribeToChanges = <Name extends keyof Changes>(
  name: Name | undefined,
  onChange: ChangesHandler<Name>,
  navigation?: NavigationProp<ParamListBase>,
  initialLoad?: Promise<unknown>,
): (() => void) => {
  const isVisible = (): boolean => navigation?.isFocused() !== false;
  let changed: Changes[Name][] = [];
  let leftAt = isVisible() ? undefined : monotonicNow();
  let absence: Absence | undefined;
  let isNotifying = false;

  const notify = async (): Promise<void> => {
    if (isNotifying) return;
    isNotifying = true;
    // What comes at the same moment is one piece of news.
    await initialLoad?.catch(() => undefined);
    while ((absence || changed.length > 0) && isVisible()) {
      const news = [changed, absence] as const;
      [changed, absence] = [[], undefined];
      try {
        await onChange(...news);
      } catch (error) {
        console.log('未更新', name, error);
      }
    }
    isNotifying = false;
  };
  const onLeave = (): void => {
    leftAt ??= monotonicNow();
  };
  const onReturn = (): void => {
    if (leftAt === undefined || !isVisible()) return;
    absence = absenceSince(leftAt);
    leftAt = undefined;
    void notify();
  };

  const stops = [
    foreground.on('left', onLeave),
    foreground.on('returned', onReturn),
    name &&
      changes.on(name, (change) => {
        changed.push(change);
        void notify();
      }),
    navigation?.addListener('blur', onLeave),
    // A screen that opens gets the focus, too.
    navigation?.addListener('focus', onReturn),
  ];
  return () => {
    for (const stop of stops) if (stop) stop();
    [changed, absence] = [[], undefined];
  };
};

/** Loads again for people who come back to the screen after so long. What fails leaves what they see. */
export const reloadAfterAway = (
  away: TimeAway,
  reload: () => unknown,
  navigation?: NavigationProp<ParamListBase>,
): (() => void) =>
  subscribeToChanges(undefined, (_told, absence) => absence && isLongEnough[away](absence) && reload(), navigation);
