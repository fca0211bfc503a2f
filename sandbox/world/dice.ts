type Word = string | number;

/** A sequence of random numbers. */
export class Throws {
  constructor(private state: number) {}

  /** From 0 up to, not including, 1. */
  chance(): number {
    // Mulberry32.
    this.state = (this.state + 0x6d2b79f5) | 0;
    let value = Math.imul(this.state ^ (this.state >>> 15), 1 | this.state);
    value = (value + Math.imul(value ^ (value >>> 7), 61 | value)) ^ value;
    return ((value ^ (value >>> 14)) >>> 0) / 2 ** 32;
  }

  /** A whole number from `least` to `most`. */
  between(least: number, most: number): number {
    return least + Math.floor(this.chance() * (most - least + 1));
  }

  pick<Item>(items: readonly Item[]): Item {
    return items[this.between(0, items.length - 1)] as Item;
  }

  /** Picks `count` different items, in their original order. */
  some<Item>(items: readonly Item[], count: number): Item[] {
    let wanted = Math.min(count, items.length);
    return items.filter((_, index) => {
      const isTaken = this.chance() * (items.length - index) < wanted;
      if (isTaken) wanted -= 1;
      return isTaken;
    });
  }
}

export interface Dice {
  /** From 0 up to, not including, 1. */
  chance: (...words: Word[]) => number;
  /** A whole number from `least` to `most`. */
  between: (least: number, most: number, ...words: Word[]) => number;
  pick: <Item>(items: readonly Item[], ...words: Word[]) => Item;
  /** A sequence of random numbers, faster than separate calls. */
  row: (...words: Word[]) => Throws;
}

/** FNV-1a with a final mix, so that neighbouring ids get unrelated numbers. */
const hash = (text: string): number => {
  let value = 0x811c9dc5;
  for (let index = 0; index < text.length; index += 1) value = Math.imul(value ^ text.charCodeAt(index), 0x01000193);
  value = Math.imul(value ^ (value >>> 16), 0x85ebca6b);
  value = Math.imul(value ^ (value >>> 13), 0xc2b2ae35);
  return (value ^ (value >>> 16)) >>> 0;
};

export const createDice = (seed: number): Dice => {
  const start = (words: Word[]): number => hash([seed, ...words].join('|'));
  const chance = (...words: Word[]): number => start(words) / 2 ** 32;
  const between = (least: number, most: number, ...words: Word[]): number =>
    least + Math.floor(chance(...words) * (most - least + 1));
  return {
    chance,
    between,
    pick: (items, ...words) => items[between(0, items.length - 1, ...words)] as never,
    row: (...words) => new Throws(start(words)),
  };
};
