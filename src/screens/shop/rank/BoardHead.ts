import { createRef, type RefObject } from 'react';
import { Animated } from 'react-native';
import { hasNativeDriver } from '../../../components/overlay/motion';
import * as Theme from '../../../components/theme/Theme';
import type { ScrollEvent } from '../../../parts/list/AnimatedScroller';
import type { LongListOptions, LongListRef } from '../../../parts/list/LongList';

/** The other lists follow once the one in sight rests, in milliseconds. */
const REST = 50;

/**
 * One head over several lists side by side. It goes away with the first rows of the list in sight, and the others
 * follow so far: whichever comes next begins where the head ends.
 */
export class BoardHead {
  readonly scrollY = new Animated.Value(0);
  private lists = new Map<string, RefObject<LongListRef | null>>();
  private inSight = '';
  /** As much of the head as can't be seen. */
  private gone = 0;
  private timer?: ReturnType<typeof setTimeout>;

  constructor(
    private readonly range: number,
    private readonly onFold: (isFolded: boolean) => void,
  ) {}

  private listOf(key: string): RefObject<LongListRef | null> {
    const list = this.lists.get(key) ?? createRef<LongListRef>();
    this.lists.set(key, list);
    return list;
  }

  optionsOf(key: string, isActive: boolean): LongListOptions {
    return { ref: this.listOf(key), isActive, animatedOffset: this.scrollY, onScroll: this.follow };
  }

  show(key: string): void {
    this.inSight = key;
    this.align(key);
  }

  /** Brings a list to its first row, as far as the head allows. */
  toTop(key: string): void {
    this.listOf(key).current?.scrollTo(this.gone);
  }

  /** For a list that has got something to scroll by. */
  align = (key: string): void => {
    const list = this.listOf(key).current;
    if (list && this.isElsewhere(list)) list.scrollTo(this.gone);
    if (key === this.inSight) this.later(this.settle);
  };

  stop(): void {
    clearTimeout(this.timer);
    this.scrollY.stopAnimation();
  }

  /** Lists stop at whole pixels. */
  private goneBy = (offset: number): number => (offset > this.range - 1 ? this.range : Math.max(0, offset));

  private isElsewhere = (list: LongListRef): boolean => Math.abs(this.goneBy(list.offset()) - this.gone) > 1;

  private follow = ({ nativeEvent }: ScrollEvent): void => {
    this.setGone(this.goneBy(nativeEvent.contentOffset.y));
    this.later(() => [...this.lists.keys()].filter((key) => key !== this.inSight).forEach(this.align));
  };

  /** A list too short to be scrolled so far gets the head back. */
  private settle = (): void => {
    const list = this.listOf(this.inSight).current;
    if (!list || !this.isElsewhere(list)) return;
    this.scrollY.setValue(this.gone);
    const gone = this.goneBy(list.offset());
    this.setGone(gone);
    const { fold: duration, curve: easing } = Theme.motion;
    const motion = { toValue: gone, duration, easing, useNativeDriver: hasNativeDriver, isInteraction: false };
    Animated.timing(this.scrollY, motion).start();
  };

  private setGone(gone: number): void {
    const wasFolded = this.gone === this.range;
    this.gone = gone;
    if (wasFolded !== (gone === this.range)) this.onFold(!wasFolded);
  }

  private later(run: () => void): void {
    clearTimeout(this.timer);
    this.timer = setTimeout(run, REST);
  }
}
