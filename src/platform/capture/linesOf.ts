export interface Line {
  text: string;
  left: number;
  top: number;
  height: number;
}

interface Character {
  text: string;
  box: DOMRect;
}

const MORE = '…';

const charactersOf = (element: HTMLElement): Character[] => {
  const range = document.createRange();
  const own = [...element.childNodes].filter((node) => node.nodeType === Node.TEXT_NODE);
  return own.flatMap((node) =>
    Array.from(new Intl.Segmenter().segment(node.textContent ?? ''), ({ segment: text, index }) => {
      range.setStart(node, index);
      range.setEnd(node, index + text.length);
      return { text, box: range.getBoundingClientRect() };
    }),
  );
};

/** As the browser has broken them. */
const inLines = (characters: Character[]): Character[][] => {
  const lines: Character[][] = [];
  for (const character of characters) {
    const last = lines.at(-1)?.at(-1)?.box;
    const { left, top, width, height } = character.box;
    if (width === 0) continue;
    if (last && Math.abs(last.top - top) < height / 2 && left >= last.right - 1) lines.at(-1)?.push(character);
    else lines.push([character]);
  }
  return lines;
};

const textOf = (line: Character[]): string => line.map(({ text }) => text).join('');

/** The lines of an element's own text that can be seen; a text that was cut ends in dots. */
export const linesOf = (element: HTMLElement, { overflow, fontSize }: CSSStyleDeclaration): Line[] => {
  const { right, bottom } = element.getBoundingClientRect();
  const all = inLines(charactersOf(element));
  const isClipped = overflow !== 'visible';
  const visible = isClipped ? all.filter(([first]) => first && first.box.top + first.box.height / 2 < bottom) : all;
  return visible.flatMap((line, place) => {
    const [first] = line;
    if (!first) return [];
    const isLast = place === visible.length - 1;
    const isCut = isClipped && isLast && (visible.length < all.length || (line.at(-1)?.box.right ?? 0) > right + 1);
    const room = right - parseFloat(fontSize);
    const text = isCut ? textOf(line.filter(({ box }) => box.right <= room)) + MORE : textOf(line);
    return [{ text, left: first.box.left, top: first.box.top, height: first.box.height }];
  });
};
