import { createRef } from 'react';
import { Animated } from 'react-native';
import { hasNativeDriver } from '../../components/overlay/motion';
import type { LongListOptions, LongListRef } from './LongList';

/** One of the lists that lie side by side under a common head, and how far it is scrolled. */
export class ListPlace {
  readonly scrollY = new Animated.Value(0);
  readonly list = createRef<LongListRef>();
  offset = 0;

  /** Another list takes this place. */
  reset(): void {
    this.offset = 0;
    this.scrollY.setValue(0);
  }
}

/** What a page tells each of its lists. */
export interface PlacedListProps {
  place: ListPlace;
  isActive: boolean;
  /** Room for the head, which floats over the list. */
  spaceAbove: number;
  onScroll?: LongListOptions['onScroll'];
}

export const listOptions = ({ place, isActive, spaceAbove, onScroll }: PlacedListProps): LongListOptions => ({
  ref: place.list,
  isActive,
  animatedOffset: place.scrollY,
  spaceAboveHeader: spaceAbove,
  onScroll: (event) => {
    place.offset = Math.max(0, event.nativeEvent.contentOffset.y);
    onScroll?.(event);
  },
});

const GLIDE = 200;

/** How much of a head has gone with the first rows of the list in sight. */
export class HeadFold {
  /** Lets the head move gently where the next list is scrolled another way. */
  private lag = new Animated.Value(0);

  constructor(private readonly height: number) {}

  private foldedBy({ offset }: ListPlace): number {
    return Math.min(offset, this.height);
  }

  isFolded(place: ListPlace): boolean {
    return this.foldedBy(place) === this.height;
  }

  follow({ scrollY }: ListPlace) {
    const range = [0, this.height];
    return Animated.add(scrollY.interpolate({ inputRange: range, outputRange: range, extrapolate: 'clamp' }), this.lag);
  }

  /** Another list comes into sight. */
  glide(from: ListPlace, to: ListPlace): void {
    this.lag.setValue(this.foldedBy(from) - this.foldedBy(to));
    Animated.timing(this.lag, {
      toValue: 0,
      duration: GLIDE,
      useNativeDriver: hasNativeDriver,
      isInteraction: false,
    }).start();
  }
}
