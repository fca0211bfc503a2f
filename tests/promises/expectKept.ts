import { expect, vi } from 'vitest';
import { Pages } from '@/parts/list/Pages';
import { choose, drawerFilters, giveUp, readBar, readFilters, resetDrawer, type Filter } from './filters';

/** Whether these rows keep what a filter says; undefined if it promises nothing, such as "综合". */
export type Keeps<Row> = (filter: Filter, rows: readonly Row[]) => boolean | undefined;

/** Whoever adds a filter adds to the table what it promises. */
export const promiseOf = <Promised>(table: Readonly<Record<string, Promised>>, { title, name }: Filter): Promised => {
  const promised = table[title];
  if (!promised) throw new Error(`Nobody has said what "${title} ${name}" promises`);
  return promised;
};

export const isOrdered = <Row>(rows: readonly Row[], valueOf: (row: Row) => number): boolean =>
  rows.every((row, place) => place === 0 || valueOf(rows[place - 1] ?? row) <= valueOf(row));

const labelOf = ({ title, of, name }: Filter): string => [title, of, name].filter(Boolean).join(' › ');
const labelsOf = (filters: readonly Filter[]): string => filters.map(labelOf).join(' + ');

/** What belongs to a city goes with it. */
const cities = ['城市', '站点'];
const ofCity = ['类目', '市场', '主营', '楼层'];

/** "关注" in a bar is one of the entries under "我喜欢". */
const groupOf = ({ title }: Filter): string => (title === '关注' ? '我喜欢' : title);

/** A later choice takes the place of an earlier one. */
const replaces = (later: Filter, earlier: Filter, offered: readonly Filter[]): boolean => {
  const isAlike = later.where === 'drawer' ? later.title === earlier.title : later.menu === earlier.menu;
  // A drawer may have the entries of the bar once more.
  const isRepeated = [
    [later, earlier],
    [earlier, later],
  ].some(
    ([one, other]) =>
      one?.where === 'bar' && offered.some(({ title, name }) => title === other?.title && name === one.name),
  );
  return (
    (later.isOneOf && later.where === earlier.where && isAlike) ||
    isRepeated ||
    (cities.includes(later.title) && ofCity.includes(earlier.title))
  );
};

/**
 * One entry of each title: one that most rows keep, but not all. It can be seen failing, and leaves some for others. Two
 * entries are both tried, and so are those that are asked for in another way.
 */
const pick = <Row>(offered: readonly Filter[], rows: readonly Row[], keeps: Keeps<Row>): Filter[] => {
  const kindOf = ({ where, title, name }: Filter): string => [where, title, /^(全部|预售)/.exec(name)?.[0]].join();
  const countOf = (filter: Filter): number => {
    const count = rows.filter((row) => keeps(filter, [row])).length;
    return count === rows.length ? -1 : count;
  };
  const meant = offered.filter((one) => keeps(one, rows) !== undefined);
  return [...new Set(meant.map(kindOf))]
    .flatMap((kind) => {
      const alike = meant.filter((one) => kindOf(one) === kind);
      return alike.toSorted((one, other) => countOf(other) - countOf(one)).slice(0, alike.length === 2 ? 2 : 1);
    })
    .toSorted((one, other) => Number(cities.includes(one.title)) - Number(cities.includes(other.title)));
};

/** The rows of the list that has changed last. */
export const watchRows = <Row>(): (() => readonly Row[]) => {
  vi.spyOn(Pages.prototype, 'loadMore').mockResolvedValue(undefined);
  const { contexts } = vi.spyOn(Pages.prototype as unknown as { updateView: () => void }, 'updateView').mock;
  return () => (contexts.at(-1) as unknown as Pages<Row>).view.rows;
};

/** What can't be loaded isn't shown as chosen above rows that are chosen otherwise. */
const expectHonestBar = async (filter: Filter, rowsOf: () => readonly unknown[]): Promise<void> => {
  const before = readBar();
  const pages = Pages.prototype as unknown as { readOn: () => Promise<never> };
  vi.spyOn(pages, 'readOn').mockRejectedValueOnce(new Error('No answer'));
  await choose(filter);
  if (rowsOf().length > 0) expect(readBar()).toEqual(before);
  else expect(readBar()).not.toEqual(before);
};

/**
 * Chooses an entry of everything that the list in sight can be filtered or ordered by, alone, with the one before, and
 * with the orders in the bar. The rows must keep what is chosen, and no longer once it is reset.
 */
export const expectKept = async <Row>(open: () => unknown, keeps: Keeps<Row>): Promise<void> => {
  const rowsOf = watchRows<Row>();
  open();
  const all = await readFilters();
  const hasFollow = all.some(({ where, name }) => where === 'bar' && name === '关注');
  const offered = all.filter(({ name }) => !hasFollow || name !== '关注的档口');
  const start = rowsOf();
  expect(start.length).toBeGreaterThan(0);
  const broken = new Set<string>();
  const look = (...chosen: Filter[]): void => {
    const rows = rowsOf();
    // Of several entries under one title each row keeps one.
    const isKept = (filter: Filter): boolean => {
      const alike = chosen.filter((one) => groupOf(one) === groupOf(filter));
      return alike.length > 1
        ? rows.every((row) => alike.some((one) => keeps(one, [row])))
        : Boolean(alike[0] && keeps(alike[0], rows));
    };
    const lost = chosen.filter((one) => !isKept(one));
    if (lost.length > 0) broken.add(`${labelsOf(chosen)} loses ${labelsOf(lost)}`);
    const isFound = start.some((row) => chosen.every((one) => keeps(one, [row])));
    if (isFound && rows.length === 0) broken.add(`${labelsOf(chosen)} finds nothing`);
  };

  const tried = pick(offered, start, keeps);
  // Of the bar one that only sorts, and one such as "视频", which leaves rows out.
  const isSorting = (filter: Filter): boolean => start.every((row) => keeps(filter, [row]));
  const bar = tried.filter(({ where }) => where === 'bar');
  const orders = [bar.find(isSorting), bar.findLast((one) => !isSorting(one))].filter((one) => one !== undefined);
  let last: Filter | undefined;
  for (const [place, filter] of tried.entries()) {
    await choose(filter);
    if (last && !replaces(filter, last, offered)) {
      look(last, filter);
      // Every other time, so that each meets the orders once.
      const met = place % 2 && last.where !== 'bar' ? orders : [];
      for (const order of met) {
        await choose(order);
        look(...[last, filter].filter((one) => !replaces(order, one, offered)), order);
      }
      if (met.length > 0) await giveUp(met.at(-1)!);
      await giveUp(last);
    }
    look(filter);
    // The floors of a market, the parts of a category.
    const parts = drawerFilters().filter(({ title }) => !all.some((one) => one.title === title));
    for (const part of pick(parts, rowsOf(), keeps)) {
      await choose(part);
      look(filter, part);
      await giveUp(part);
    }
    last = filter;
  }
  if (last?.where === 'drawer') {
    if (!(await resetDrawer())) await giveUp(last);
    if (!keeps(last, start) && keeps(last, rowsOf())) broken.add(`${labelOf(last)} stays after 重置`);
  }
  expect([...broken]).toEqual([]);
  expect(tried.length).toBeGreaterThan(1);
  const inBar = tried.find(({ where, name }) => where !== 'drawer' && name !== '关注');
  if (inBar) await expectHonestBar(inBar, rowsOf);
};
