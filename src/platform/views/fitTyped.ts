interface Fitted {
  text: string;
  /** Only letters are too many, which may still become one or two Chinese characters. */
  isComposing: boolean;
}

/** Letters as the keyboard shows them until a word is chosen, also those of nine keys and the blanks between syllables. */
const COMPOSED = /[a-zA-Z'’ \u2006➋-➒]+$/;

/** How many characters two texts begin with in common. */
const countCommon = (one: readonly string[], other: readonly string[]): number => {
  const place = one.findIndex((character, index) => character !== other[index]);
  return place < 0 ? one.length : place;
};

/** Makes a changed text as long as its field allows: of what was added goes what is too much, not the text's end. */
export const fitTyped = (before: string, typed: string, most: number): Fitted => {
  const [old, now] = [Array.from(before), Array.from(typed)];
  const start = countCommon(old, now);
  const end = countCommon(old.slice(start).toReversed(), now.slice(start).toReversed());
  const kept = [now.slice(0, start).join(''), now.slice(now.length - end).join('')] as const;
  const added = now.slice(start, now.length - end);
  const room = most - kept.join('').length;
  while (added.join('').length > Math.max(0, room)) added.pop();
  const composed = typed.slice(kept[0].length, typed.length - kept[1].length);
  return { text: kept.join(added.join('')), isComposing: composed.replace(COMPOSED, '').length <= room };
};
