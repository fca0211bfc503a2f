import { act, fireEvent, render, screen } from '@testing-library/react';
import { Animated } from 'react-native';
import { expect, it, vi } from 'vitest';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { PageVisible } from '@/components/tabs/PageVisible';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import type { GoodsItem } from '../GoodsItem';
import { GoodsWaterfall } from './GoodsWaterfall';

let drawn: string[] = [];

/** Tells of each drawing of its card. */
const watched = (title: string): GoodsItem => ({
  gid: title.codePointAt(0) ?? 0,
  gid_unique: title,
  get item_title() {
    drawn.push(title);
    return title;
  },
});

const drawnBy = async (change: () => unknown): Promise<string[]> => {
  drawn = [];
  await act(async () => void change());
  return [...new Set(drawn)].toSorted();
};

startSandbox();
mockLayoutSize(300, 300);

it('draws a card again only when something changes on it', async () => {
  const goods = ['a', 'b', 'c', 'd'].map(watched);
  const list = await act(async () => render(<GoodsWaterfall goods={goods} />));
  expect(goods.every(({ gid_unique }) => screen.queryByText(String(gid_unique)))).toBe(true);
  const show = (next: GoodsItem[], isLoadingMore = false) =>
    list.rerender(<GoodsWaterfall goods={next} isLoadingMore={isLoadingMore} />);

  expect(await drawnBy(() => show(goods, true))).toEqual([]);
  expect(await drawnBy(() => show([...goods, watched('e')]))).not.toContain('a');

  const [a, _b, ...others] = goods as [GoodsItem, GoodsItem];
  expect(await drawnBy(() => show([a, watched('b2'), ...others]))).toEqual(['b2']);

  const more = screen.getAllByLabelText('更多操作').at(0) as HTMLElement;
  expect(await drawnBy(() => fireEvent.click(more))).toEqual([]);
  expect(Store.get(STATEKEYS.ITEMS_LIST_ACTIVE_ITEM)).toBe('a');
  expect(await drawnBy(() => fireEvent.click(more))).toEqual(['a']);
});

it('moves the head of its page only while it is in sight, and keeps its place meanwhile', async () => {
  const head = new Animated.Value(0);
  const moves: number[] = [];
  head.addListener(({ value }) => moves.push(value));
  const goods = [watched('a')];
  const draw = (isInSight: boolean) => (
    <PageVisible value={isInSight}>
      <GoodsWaterfall goods={goods} animatedOffset={head} />
    </PageVisible>
  );
  const list = await act(async () => render(draw(false)));
  const scroller = screen.getByTestId('waterfall');
  const scrollTo = (scrollTop: number) => act(async () => void fireEvent.scroll(scroller, { target: { scrollTop } }));

  await scrollTo(40);
  expect(moves).toEqual([]);
  await act(async () => list.rerender(draw(true)));
  expect(screen.getByTestId('waterfall')).toBe(scroller);
  await scrollTo(90);
  await vi.waitFor(() => expect(moves.at(-1)).toBe(90));
});
