import type { FlashListRef } from '@shopify/flash-list';
import { render } from '@testing-library/react';
import { useLayoutEffect } from 'react';
import { expect, it } from 'vitest';
import { useKeptPlace } from './useKeptPlace';

const HEADER = 8;
const ROW = 100;

/** A list whose rows are all of the same height. */
const createList = () => {
  let offset = 0;
  const list = {
    getFirstItemOffset: () => HEADER,
    getFirstVisibleIndex: () => Math.floor((offset - HEADER) / ROW),
    getLayout: (index: number) => ({ x: 0, y: index * ROW, width: 375, height: ROW }),
    getAbsoluteLastScrollOffset: () => offset,
    scrollToOffset: (to: { offset: number }) => void ({ offset } = to),
  };
  return { current: list as unknown as FlashListRef<string> };
};

/** Tells when its rows are laid out, before the effects of those who draw it. */
const Rows = ({ onLayout }: { onLayout: () => void }) => {
  useLayoutEffect(onLayout);
  return null;
};

const List = ({ list, data }: { list: ReturnType<typeof createList>; data: readonly string[] }) => {
  const place = useKeptPlace(list, data, (row) => row);
  return <Rows onLayout={() => place.follow(list.current.getAbsoluteLastScrollOffset() || undefined)} />;
};

const shown = ['a', 'b', 'c', 'd', 'e', 'f', 'g', 'h'];

it.each([
  { what: 'rows above go', now: ['c', 'd', 'e', 'f', 'g', 'h'], top: 'd', hidden: 30 },
  { what: 'new ones come', now: ['new', ...shown], top: 'd', hidden: 30 },
  { what: 'it goes itself', now: ['a', 'c', 'f', 'g', 'h'], top: 'f', hidden: 0 },
  { what: 'rows below go', now: ['a', 'b', 'c', 'd', 'h'], top: 'd', hidden: 30 },
])('keeps the row at the upper edge there, or the next one, when $what', ({ now, top, hidden }) => {
  const list = createList();
  list.current.scrollToOffset({ offset: HEADER + 3 * ROW + 30 });
  const { rerender } = render(<List list={list} data={shown} />);
  rerender(<List list={list} data={now} />);
  expect(list.current.getAbsoluteLastScrollOffset()).toBe(HEADER + now.indexOf(top) * ROW + hidden);
});

it('shows new rows to people who are at the top', () => {
  const list = createList();
  const { rerender } = render(<List list={list} data={shown} />);
  rerender(<List list={list} data={['new', ...shown]} />);
  expect(list.current.getAbsoluteLastScrollOffset()).toBe(0);
});
