import { RecyclerViewManager } from '@shopify/flash-list/dist/recyclerview/RecyclerViewManager';
import { expect, it } from 'vitest';

/** Two columns of cards of different heights in a window of 375 × 600, without React. */
const startList = () => {
  const propsOf = (data: number[]) => ({
    data,
    renderItem: () => null,
    keyExtractor: String,
    getItemType: (id: number) => (id % 5 === 0 ? 'advert' : 'goods'),
    masonry: true,
    numColumns: 2,
    drawDistance: 250,
  });
  let data = Array.from({ length: 40 }, (_, id) => id);
  const list = new RecyclerViewManager(propsOf(data));
  const rows = () => Array.from(list.getRenderStack().values(), ({ index }) => index);
  /** Measures what is rendered until nothing new has to be. */
  const settle = (): void => {
    const measured = rows().map((index) => ({
      index,
      dimensions: { width: 187, height: 100 + (data[index]! % 7) * 13 },
    }));
    if (list.modifyChildrenLayout(measured, data.length)) settle();
  };
  list.updateProps(propsOf(data));
  list.updateLayoutParams({ width: 375, height: 600 }, 0);
  list.modifyChildrenLayout([], data.length);
  settle();
  return {
    rows,
    /** Returns whether rows were rendered. */
    scrollTo: (offset: number): boolean => {
      const isRendered = list.updateScrollOffset(offset, { x: 0, y: 1 }) !== undefined;
      settle();
      return isRendered;
    },
    remove: (start: number, count: number): void => {
      data = data.toSpliced(start, count);
      list.updateProps(propsOf(data));
      list.processDataUpdate();
      settle();
    },
  };
};

it('a list that moves renders several new rows at a time', () => {
  const { scrollTo } = startList();
  const renders = Array.from({ length: 100 }, (_, step) => scrollTo(10 * step)).filter(Boolean);
  expect(renders.length).toBeLessThanOrEqual(5);
});

it('no row is drawn twice after others were removed from a moving list', () => {
  const { rows, scrollTo, remove } = startList();
  scrollTo(240);
  scrollTo(640);
  remove(3, 4);
  expect(rows()).toEqual([...new Set(rows())]);
});
