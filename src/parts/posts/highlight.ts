export interface Run {
  text: string;
  isMarked: boolean;
}

/** Splits a text at the keywords of a search, to highlight them. */
export const highlight = (text: string, keywords: readonly string[] = []): readonly Run[] => {
  const marks = new Uint8Array(text.length);
  for (const keyword of keywords.filter(Boolean)) {
    for (let at = text.indexOf(keyword); at >= 0; at = text.indexOf(keyword, at + keyword.length)) {
      marks.fill(1, at, at + keyword.length);
    }
  }
  const runs: Run[] = [];
  let start = 0;
  for (let end = 1; end <= text.length; end += 1) {
    if (end < text.length && marks[end] === marks[start]) continue;
    runs.push({ text: text.slice(start, end), isMarked: marks[start] === 1 });
    start = end;
  }
  return runs;
};
