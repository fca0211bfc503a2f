import { Map as ImmutableMap } from 'immutable';
import { isNode, type Node } from '../store/conversion';
import { fromText, toText } from './valueText';

interface Line {
  value: unknown;
  text: string;
}

/**
 * Login tokens are only stored in the keychain: they are left out here, whether in the branch itself or in one of its
 * records.
 */
const TOKEN = 'token';

/**
 * The stored text of one branch: a line "sub-key TAB value" for each sub-key, so that a truncated text loses only its
 * last one. Caches the lines, so that only changed values are converted again.
 */
export class BranchEntry {
  private lines = new Map<string, Line>();
  private branch: unknown;

  constructor(private readonly subKeys?: ReadonlySet<string>) {}

  /** The valid values; all others are ignored. */
  read(text: string): Node {
    for (const line of text.split('\n').slice(0, -1)) {
      const tab = line.indexOf('\t');
      const subKey = line.slice(0, tab);
      if (tab < 1 || !this.isPersisted(subKey)) continue;
      try {
        const valueText = line.slice(tab + 1);
        this.lines.set(subKey, { value: fromText(valueText), text: valueText });
      } catch {
        // Invalid, or from a version with another format: the default is used.
      }
    }
    return ImmutableMap([...this.lines].map(([subKey, { value }]) => [subKey, value]));
  }

  /** Updates the lines from the branch, and returns whether the entry has to be stored again. */
  update(branch: unknown): boolean {
    if (branch === this.branch) return false;
    this.branch = branch;
    const before = this.lines;
    this.lines = new Map();
    let isChanged = false;
    for (const [subKey, value] of isNode(branch) ? branch : []) {
      const line = this.isPersisted(subKey) ? lineFor(value, before.get(subKey)) : undefined;
      if (!line) continue;
      this.lines.set(subKey, line);
      isChanged ||= line.text !== before.get(subKey)?.text;
    }
    return isChanged || this.lines.size !== before.size;
  }

  toString(): string {
    return [...this.lines].map(([subKey, { text }]) => `${subKey}\t${text}\n`).join('');
  }

  private isPersisted(subKey: string): boolean {
    return subKey !== TOKEN && (this.subKeys?.has(subKey) ?? true);
  }
}

/** Undefined for a value that can't be stored: only this one is left out. */
const lineFor = (value: unknown, before: Line | undefined): Line | undefined => {
  if (before && before.value === value) return before;
  try {
    const text = toText(isNode(value) ? value.delete(TOKEN) : value);
    return text === undefined ? undefined : { value, text };
  } catch (error) {
    console.warn('A value of the state can not be saved', error);
    return undefined;
  }
};
