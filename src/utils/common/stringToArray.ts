const toNumberIfOne = (piece: string): number | string =>
  piece.trim() === '' || Number.isNaN(Number(piece)) ? piece : Number(piece);

interface StringToArray {
  /** Parts that aren't numbers stay texts. */
  (text: unknown, kind: 'number', separator?: string): (number | string)[];
  (text: unknown, kind?: string, separator?: string): string[];
}

/** Splits a joined text: "16,25" becomes ["16", "25"]. Empty parts are dropped. */
export const stringToArray = ((text: unknown, kind = 'string', separator = ',') => {
  const pieces = String(text ?? '')
    .split(separator)
    .filter(Boolean);
  return kind === 'number' ? pieces.map(toNumberIfOne) : pieces;
}) as StringToArray;
