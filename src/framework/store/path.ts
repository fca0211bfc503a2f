import { Map } from 'immutable';
import { isNode, type Node } from './conversion';

export const splitPath = (path: string): string[] => (path === '' ? [] : path.split('.'));

/** Follows a path through maps only; anything else on the way ends it. */
export const readAt = (node: unknown, path: readonly string[]): unknown => {
  let value = node;
  for (const segment of path) {
    if (!isNode(value)) return undefined;
    value = value.get(segment);
  }
  return value;
};

/** Replaces the value at a path and shares every other node with the tree it was given. */
export const writeAt = (node: unknown, path: readonly string[], value: unknown): unknown => {
  const [segment, ...rest] = path;
  if (segment === undefined) return value;
  if (node !== undefined && !isNode(node))
    throw new Error(`The state path runs through a value that is not a record: …${segment}`);
  const map: Node = node ?? Map<string, unknown>();
  return map.set(segment, writeAt(map.get(segment), rest, value));
};
