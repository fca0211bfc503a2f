import { List, Map } from 'immutable';
import { isNode } from '../store/conversion';

/**
 * Converts values of the state to text. A record of the state becomes a JSON object. An array begins with a number that
 * says whether it is a list of the state or plain data within one, which is restored unchanged. A date becomes a text
 * with a prefix.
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
  return Map(Object.entries(value).map(([key, member]) => [key, unpack(member)]));
};

/** JSON passes dates already converted to text, so the original is read from the record. */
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

/** Undefined for values without a text form, such as functions. */
export const toText = (value: unknown): string | undefined => JSON.stringify(pack(value), markDates);

export const fromText = (text: string): unknown =>
  unpack(JSON.parse(text, text.includes('\\u0001') ? readDates : undefined));
