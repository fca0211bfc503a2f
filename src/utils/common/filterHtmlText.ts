const entities = new Map([
  ['lt', '<'],
  ['gt', '>'],
  ['amp', '&'],
  ['nbsp', ' '],
  ['quot', '"'],
]);
const NO_BREAK_SPACE = 160;
const LAST_CODE = 0x10ffff;

const decode = (entity: string, name: string): string => {
  if (!name.startsWith('#')) return entities.get(name) ?? entity;
  const code = Number(name.slice(1));
  if (code > LAST_CODE) return entity;
  return code === NO_BREAK_SPACE ? ' ' : String.fromCodePoint(code);
};

/** HTML as plain text. Tags that were written as entities are removed, too. */
export const filterHtmlText = (text?: unknown, dropBreaks = false): string => {
  if (typeof text !== 'string') return '';
  return text
    .replace(/&(\w+|#\d+);/g, decode)
    .replaceAll('<br>', dropBreaks ? '' : '\n')
    .replace(/<[^>]+>/g, '');
};
