type Words = string | readonly string[] | null | undefined;

const joinWords = (words: Words): string => (typeof words === 'string' ? words.split(',') : (words ?? [])).join(' ');

/** "羊毛大衣；焦糖 雾蓝；S M L" */
export const composeGoodPostTitle = (title: string, sizes: Words, colours: Words): string =>
  [title, joinWords(colours), joinWords(sizes)].filter(Boolean).join('；');
