import { Map } from 'immutable';
import { isNode, type Node } from './conversion';

export const splitPath = (path: string): string[] => (path === '' ? [] : path.split('.'));

/** The value at a path through maps; undefined if anything else is on the way. */
export const readAt = (node: unknown, path: readonly string[]): unknown => {
  let value = node;
  for (const segment of path) {
    if (!isNode(value)) return undefined;
    value = value.get(segment);
  }
  return value;
};

/** Returns a new tree with the value at the path replaced. All other nodes are shared with the old tree. */
export const writeAt = (node: unknown, path: readonly string[], value: unknown): unknown => {
  const [segment, ...rest] = path;
  if (segment === undefined) return value;
  if (node !== undefined && !isNode(node))
    throw new Error(`The state path runs through a value that is not a record: …${segment}`);
  const map: Node = node ?? Map<string, unknown>();
  return map.set(segment, writeAt(map.get(segment), rest, value));
};
