const FONT_SIZES = { xxxxs: 11, xxxs: 12, xxs: 14, xs: 16, sm: 21, md: 22, lg: 36 } as const;

export type IconSize = keyof typeof FONT_SIZES;

/** The character of a glyph, given as itself or as an entity such as "&#xe695;". */
export const toGlyph = (type = ''): string => {
  if (type.length < 2) return type;
  const code = Number.parseInt(type.replaceAll('&#x', '').replaceAll(';', ''), 16);
  return Number.isNaN(code) ? '' : String.fromCodePoint(code);
};

export const toFontSize = (size: IconSize | number): number | undefined =>
  typeof size === 'number' ? size : FONT_SIZES[size];
