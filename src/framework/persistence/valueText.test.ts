import { fromJS, is, List, Map } from 'immutable';
import { expect, it } from 'vitest';
import { toStored } from '../store/conversion';
import { fromText, toText } from './valueText';

const time = new Date('2026-09-19T15:57:16.250Z');

it.each([
  ['a record with lists of records', toStored({ applet: { time }, sites: [{ id: 1 }, { id: 2 }], none: null })],
  [
    'a list of plain records',
    toStored([{ id: 1, tags: ['a', ['b']], sent: time, more: { none: null } }, 'T恤', 2, null]),
  ],
  ['a list with items of both kinds', List([fromJS({ id: 1 }), { id: 1 }, [], List(), {}, Map()])],
  ['texts that look like marks', toStored(['\u0001', '\u00011700000000000', '\\u0001', 'a\tb\nc'])],
  ['a leaf', 'v6.6.62'],
  ['a date', time],
])('gives %s back as written', (_name, value) => {
  const text = toText(value) ?? '';
  const read = fromText(text);
  expect(text).not.toMatch(/[\t\n]/);
  expect(read).toEqual(value);
  // The items of a list of plain records are no state records after the way back, and the other way round.
  if (List.isList(value)) expect(value.map(Map.isMap)).toEqual((read as typeof value).map(Map.isMap));
  if (Map.isMap(value)) expect(is(read, value)).toBe(true);
});
