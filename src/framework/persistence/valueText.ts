import { List, Map } from 'immutable';
import { readIds } from '../api/ids/readIds';
import { isNode } from '../store/conversion';

/**
 * The text form of a value of the state. A record of the state is a JSON object. An array begins with a number that
 * says whether it is a list of the state or plain data from inside one, which comes back untouched. A date is a text
 * behind a mark.
 */
const STORE_LIST = 0;
const PLAIN_DATA = 1;
const DATE_MARK = '\u0001';

const pack = (value: unknown): unknown => {
  if (isNode(value)) return value.map(pack).toObject();
  if (List.isList(value)) return [STORE_LIST, ...value.map(pack)];
  return typeof value === 'object' && value !== null && !(value instanceof Date) ? [PLAIN_DATA, value] : value;
};

const unpack = (value: unknown): unknown => {
  if (Array.isArray(value)) return value[0] === PLAIN_DATA ? value[1] : List(value.slice(1).map(unpack));
  if (typeof value !== 'object' || value === null || value instanceof Date) return value;
  // Earlier versions stored some ids as texts.
  return Map(Object.entries(value).map(([key, member]) => [key, readIds(key, unpack(member))]));
};

/** A date is already a text when JSON hands it over, so it is looked up in the record that holds it. */
function markDates(this: Record<string, unknown>, key: string, value: unknown): unknown {
  const written = this[key];
  if (written instanceof Date) return `${DATE_MARK}${written.getTime()}`;
  return typeof value === 'string' && value.startsWith(DATE_MARK) ? DATE_MARK + value : value;
}

const readDates = (_key: string, value: unknown): unknown => {
  if (typeof value !== 'string' || !value.startsWith(DATE_MARK)) return value;
  const text = value.slice(1);
  return text.startsWith(DATE_MARK) ? text : new Date(Number(text));
};

/** Nothing for what has no text form, such as a function. */
export const toText = (value: unknown): string | undefined => JSON.stringify(pack(value), markDates);

export const fromText = (text: string): unknown =>
  unpack(JSON.parse(text, text.includes('\\u0001') ? readDates : undefined));
