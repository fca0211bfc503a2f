const toNumberIfOne = (piece: string): number | string =>
  piece.trim() === '' || Number.isNaN(Number(piece)) ? piece : Number(piece);

interface StringToArray {
  /** Pieces that are no numbers stay texts. */
  (text: unknown, kind: 'number', separator?: string): (number | string)[];
  (text: unknown, kind?: string, separator?: string): string[];
}

/** Takes a joined text apart: "16,25" is ["16", "25"]. Empty pieces are dropped. */
export const stringToArray = ((text: unknown, kind = 'string', separator = ',') => {
  const pieces = String(text ?? '')
    .split(separator)
    .filter(Boolean);
  return kind === 'number' ? pieces.map(toNumberIfOne) : pieces;
}) as StringToArray;
