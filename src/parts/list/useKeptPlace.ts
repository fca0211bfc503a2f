import type { FlashListRef } from '@shopify/flash-list';
import { useLayoutEffect, useRef, type RefObject } from 'react';
import { monotonicNow } from '@/platform/monotonicClock';

/** The row at the upper edge of the list. */
interface Place<Row> {
  data: readonly Row[];
  index: number;
  /** How much of it is out of sight. */
  hidden: number;
}

/** Milliseconds in which new rows are measured, which moves those below them. */
const SETTLING = 500;

/**
 * Keeps the row at the upper edge there when others come or go above it. If it goes itself, the next one takes its
 * place. `follow` is for each scroll event and whenever rows have been laid out, without an offset at the top, where
 * people see new rows. `release` is for a finger that scrolls.
 */
export const useKeptPlace = <Row>(
  list: RefObject<FlashListRef<Row> | null>,
  data: readonly Row[],
  keyOf: (row: Row, index: number) => string = (_row, index) => String(index),
) => {
  const place = useRef<Place<Row>>(undefined);
  const changedAt = useRef<number>(undefined);

  const remember = (offset?: number): void => {
    const { current } = list;
    const index = current?.getFirstVisibleIndex() ?? 0;
    const top = current?.getLayout(index)?.y;
    const isKnown = current && offset !== undefined && top !== undefined;
    place.current = isKnown ? { data, index, hidden: offset - current.getFirstItemOffset() - top } : undefined;
  };

  const restore = ({ index, hidden }: Place<Row>): void => {
    const { current } = list;
    const row = current?.getLayout(index);
    if (!current || !row) return;
    const offset = current.getFirstItemOffset() + row.y + (hidden < row.height ? hidden : 0);
    if (Math.abs(offset - current.getAbsoluteLastScrollOffset()) > 1)
      current.scrollToOffset({ offset, animated: false });
  };

  useLayoutEffect(() => {
    const before = place.current;
    if (!before || before.data === data) return;
    const keyAt = (rows: readonly Row[], index: number) => rows[index] && keyOf(rows[index], index);
    place.current = { ...before, data };
    if (keyAt(data, before.index) === keyAt(before.data, before.index)) return;
    const indexes = new Map(data.map((row, index) => [keyOf(row, index), index]));
    const staying = before.data.findIndex((row, at) => at >= before.index && indexes.has(keyOf(row, at)));
    const index = indexes.get(keyAt(before.data, staying) ?? '');
    if (index === undefined) return;
    place.current = { data, index, hidden: staying === before.index ? before.hidden : 0 };
    changedAt.current = monotonicNow();
    restore(place.current);
  });

  return {
    follow: (offset?: number): void => {
      // The list has laid out other rows: the effect above comes next, and needs the place in the old ones.
      if (place.current && place.current.data !== data) return;
      const isSettling = changedAt.current !== undefined && monotonicNow() - changedAt.current < SETTLING;
      if (isSettling && place.current) restore(place.current);
      else remember(offset);
    },
    release: (): void => {
      changedAt.current = undefined;
    },
  };
};
