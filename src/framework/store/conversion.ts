import { fromJS, isImmutable, List, Map } from 'immutable';

export type Node = Map<string, unknown>;

export const isNode = (value: unknown): value is Node => Map.isMap(value);

const isPlainRecord = (value: unknown): value is Record<string, unknown> => {
  if (typeof value !== 'object' || value === null || isImmutable(value)) return false;
  const prototype: unknown = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
};

/**
 * Converts a value for storing. List items are kept as they are, so that a row read twice is the same object and a card
 * can tell that nothing has changed. A null becomes an empty text, one level deep.
 */
export const toStored = (payload: unknown): unknown => {
  if (payload === null) return '';
  if (Array.isArray(payload)) return List(payload as unknown[]);
  if (!isPlainRecord(payload)) return payload;
  return Map(Object.entries(payload).map(([key, value]) => [key, value === null ? '' : fromJS(value)]));
};

/**
 * Converts a stored value for reading: maps and lists become plain records and arrays; list items and other values stay
 * as they were stored.
 */
export const toPlain = (value: unknown): unknown => {
  if (List.isList(value)) return value.toArray().map(toPlain);
  if (!isNode(value)) return value;
  const fields: [string, unknown][] = [];
  value.forEach((field, name) => fields.push([name, toPlain(field)]));
  return Object.fromEntries(fields);
};
