import { act, render } from '@testing-library/react';
import { Component } from 'react';
import { beforeEach, describe, expect, it } from 'vitest';
import { childKey, stateKey } from './stateKey';
import { Store } from './Store';
import { useStored } from './useStored';

interface Row {
  id: number | string;
  name?: string;
}

const SITE = stateKey<{ zdid: number; name: string | null }>('site.current');
const HISTORY = stateKey<unknown>('site.history');
const ROWS = stateKey<Row[]>('rows.list');

beforeEach(() => {
  new Store({ state: { site: { current: { zdid: 42, name: '广州' }, history: {} }, rows: {}, tab: {} } });
});

describe('writing and reading', () => {
  it('keeps null as the empty text, one level deep', () => {
    Store.update(stateKey('user_like'), 1);
    Store.update(SITE, { zdid: 43, name: null });
    Store.update(HISTORY, { last: { name: null } });
    expect(Store.get(SITE)).toEqual({ zdid: 43, name: '' });
    expect(Store.get(HISTORY)).toEqual({ last: { name: null } });
    Store.update(SITE, null);
    expect(Store.get(SITE)).toBe('');
  });

  it('gives list items back as the very objects that were written', () => {
    const row = { id: 1 };
    Store.update(ROWS, [row]);
    expect(Store.get(ROWS)?.[0]).toBe(row);
  });

  it('creates what is missing on the way and refuses a way through a value', () => {
    Store.update(stateKey('rows.order.history'), ['T恤']);
    expect(Store.get(stateKey('rows.order.history'))).toEqual(['T恤']);
    expect(() => Store.update(stateKey('site.current.zdid.more'), 1)).toThrow();
    expect(Store.get(childKey(SITE, 'zdid'))).toBe(42);
  });

  it('changes some fields of a record, also of one that is empty or missing', () => {
    Store.merge(SITE, { name: null });
    expect(Store.get(SITE)).toEqual({ zdid: 42, name: '' });
    for (const key of [SITE, stateKey<{ zdid: number }>('rows.new')]) {
      Store.update(key, undefined);
      Store.merge(key, { zdid: 43 });
      expect(Store.get(key)).toEqual({ zdid: 43 });
    }
  });

  it('ignores writes to a branch that the tree does not have', () => {
    Store.update(stateKey('nowhere.at.all'), 1);
    expect(Store.get(stateKey('nowhere'))).toBeUndefined();
  });
});

describe('lists', () => {
  const one = { id: '5', name: 'a' };
  const two = { id: 5, name: 'b' };

  it.each([
    ['update', { key: 'id', id: 5, name: 'c' }, [{ id: 5, name: 'c' }, two]],
    ['update', { id: 5, name: 'c' }, [one, two]],
    ['shift', undefined, [two]],
    ['pop', undefined, [one]],
    ['unshift', { id: 1 }, [{ id: 1 }, one, two]],
    ['unshift', [{ id: 1 }, { id: 2 }], [one, two, { id: 1 }, { id: 2 }]],
    ['push', { id: 1 }, [one, two, { id: 1 }]],
  ] as const)('%s %j', (change, payload, expected) => {
    Store.update(ROWS, [one, two]);
    Store.updateList(ROWS, change, payload);
    expect(Store.get(ROWS)).toEqual(expected);
  });

  it.each([
    [
      'push',
      [
        { id: 2, name: 'old' },
        { id: 1, name: 'first' },
      ],
    ],
    [
      'unshift',
      [
        { id: 1, name: 'first' },
        { id: 2, name: 'old' },
      ],
    ],
    [
      'update',
      [
        { id: 1, name: 'first' },
        { id: 2, name: 'new' },
      ],
    ],
  ] as const)('merges without duplicates: %s', (type, expected) => {
    const payload = [
      { id: 1, name: 'first' },
      { id: 1, name: 'second' },
      { id: 2, name: 'new' },
    ];
    Store.update(ROWS, [{ id: 2, name: 'old' }]);
    Store.updateUniqueList({ stateKey: ROWS, uniqueKey: 'id', payload, type });
    expect(Store.get(ROWS)).toEqual(expected);
  });
});

describe('connect', () => {
  it('draws a view again only when a named value was replaced, and keeps its statics', () => {
    let draws = 0;

    @Store.connect(SITE)
    class SiteName extends Component<{ prefix: string }> {
      static title = '站点';

      override render() {
        draws += 1;
        return `${this.props.prefix}${Store.get(SITE)?.name}`;
      }
    }

    const { container } = render(<SiteName prefix="在" />);
    act(() => Store.update(HISTORY, { a: 1 }));
    expect([container.textContent, draws]).toEqual(['在广州', 1]);
    act(() => Store.update(childKey(SITE, 'name'), '杭州'));
    act(() => Store.update(stateKey('site'), { current: { name: '新塘' } }));
    expect([container.textContent, draws]).toEqual(['在新塘', 3]);
    expect(SiteName.title).toBe('站点');
  });
});

it('draws a function part again when its value is replaced, and only then', () => {
  let drawn = 0;
  const Site = () => {
    drawn += 1;
    return `${useStored(SITE)?.name} ${useStored(() => Store.get(ROWS)?.length ?? 0)}`;
  };
  const { container } = render(<Site />);
  act(() => Store.update(SITE, { zdid: 43, name: '杭州' }));
  act(() => Store.update(HISTORY, { other: 1 }));
  act(() => Store.update(ROWS, [{ id: 1 }]));
  expect([container.textContent, drawn]).toEqual(['杭州 1', 3]);
});
