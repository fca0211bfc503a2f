import { createRef, type RefObject } from 'react';
import { Animated } from 'react-native';
import { hasNativeDriver } from '@/components/overlay/motion';
import * as Theme from '@/components/theme/Theme';
import type { ScrollEvent } from './AnimatedScroller';
import type { LongListOptions, LongListRef } from './LongList';

/** The other lists are aligned after this many milliseconds without scrolling. */
const IDLE_DELAY = 50;

/**
 * A header shared by several lists side by side. It scrolls away with the visible list. The hidden lists are scrolled
 * by the same distance, so that each begins right below the header when it is shown.
 */
export class CollapsingHeader {
  readonly scrollY = new Animated.Value(0);
  private lists = new Map<string, RefObject<LongListRef | null>>();
  private activeKey = '';
  /** How much of the header is scrolled away, in pixels. */
  private hiddenHeight = 0;
  private timer?: ReturnType<typeof setTimeout>;

  constructor(
    private readonly range: number,
    private readonly onFold: (isFolded: boolean) => void = () => undefined,
  ) {}

  private listRefOf(key: string): RefObject<LongListRef | null> {
    const list = this.lists.get(key) ?? createRef<LongListRef>();
    this.lists.set(key, list);
    return list;
  }

  listOptionsOf(key: string): LongListOptions {
    return { ref: this.listRefOf(key), animatedOffset: this.scrollY, onScroll: this.onListScroll };
  }

  /** Called when a list is in its place. */
  show(key: string): void {
    this.activeKey = key;
    this.align(key);
  }

  /** Scrolls a list to its first row and keeps the header as it is. */
  scrollToTop(key: string): void {
    this.listRefOf(key).current?.scrollTo(this.hiddenHeight);
  }

  /** Called when a list has become long enough to scroll. */
  align = (key: string): void => {
    const list = this.listRefOf(key).current;
    if (list && this.isMisaligned(list)) list.scrollTo(this.hiddenHeight);
    if (key === this.activeKey) this.runWhenIdle(this.restoreHeader);
  };

  stop(): void {
    clearTimeout(this.timer);
    this.scrollY.stopAnimation();
  }

  /** Lists stop at whole pixels. */
  private hiddenHeightAt = (offset: number): number => (offset > this.range - 1 ? this.range : Math.max(0, offset));

  private isMisaligned = (list: LongListRef): boolean =>
    Math.abs(this.hiddenHeightAt(list.offset()) - this.hiddenHeight) > 1;

  private onListScroll = ({ nativeEvent }: ScrollEvent): void => {
    this.setHiddenHeight(this.hiddenHeightAt(nativeEvent.contentOffset.y));
    this.runWhenIdle(() => [...this.lists.keys()].filter((key) => key !== this.activeKey).forEach(this.align));
  };

  /** If the list is too short to scroll that far, the header slides back in. */
  private restoreHeader = (): void => {
    const list = this.listRefOf(this.activeKey).current;
    if (!list || !this.isMisaligned(list)) return;
    this.scrollY.setValue(this.hiddenHeight);
    const hiddenHeight = this.hiddenHeightAt(list.offset());
    this.setHiddenHeight(hiddenHeight);
    const { fold: duration, curve: easing } = Theme.motion;
    const motion = { toValue: hiddenHeight, duration, easing, useNativeDriver: hasNativeDriver, isInteraction: false };
    Animated.timing(this.scrollY, motion).start();
  };

  private setHiddenHeight(hiddenHeight: number): void {
    const wasFolded = this.hiddenHeight === this.range;
    this.hiddenHeight = hiddenHeight;
    if (wasFolded !== (hiddenHeight === this.range)) this.onFold(!wasFolded);
  }

  private runWhenIdle(run: () => void): void {
    clearTimeout(this.timer);
    this.timer = setTimeout(run, IDLE_DELAY);
  }
}
