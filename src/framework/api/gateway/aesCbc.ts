/**
 * AES-256 in CBC mode, decryption only: a complete cipher library would be larger than the rest of the gateway's code.
 */

const double = (value: number): number => ((value << 1) ^ (value & 0x80 ? 0x11b : 0)) & 0xff;

const multiply = (one: number, other: number): number => {
  let [product, factor] = [0, one];
  for (let rest = other; rest > 0; rest >>= 1, factor = double(factor)) if (rest & 1) product ^= factor;
  return product;
};

const createBoxes = (): { box: number[]; inverse: number[] } => {
  // The powers of 3 are all values but 0, so the inverse of a power is the one whose exponent adds up to 255 with it.
  const powers = [1];
  while (powers.length < 255) powers.push(multiply(powers.at(-1)!, 3));
  const box = [0x63];
  const inverse: number[] = [];
  for (const [exponent, value] of powers.entries()) {
    const power = powers[(255 - exponent) % 255]!;
    let substitute = 0x63;
    for (let turn = 0; turn < 5; turn += 1) substitute ^= (power << turn) | (power >> (8 - turn));
    box[value] = substitute & 0xff;
  }
  for (const [value, substitute] of box.entries()) inverse[substitute] = value;
  return { box, inverse };
};

const ROUNDS = 14;

const expandKey = (key: Uint8Array, box: readonly number[]): number[][] => {
  const words = Array.from({ length: 8 }, (_, word) => Array.from(key.slice(word * 4, word * 4 + 4)));
  let round = 1;
  for (let place = 8; place < 4 * (ROUNDS + 1); place += 1) {
    let word = words[place - 1]!;
    if (place % 8 === 0) {
      word = [...word.slice(1), word[0]!].map((byte) => box[byte]!);
      word[0]! ^= round;
      round = double(round);
    } else if (place % 8 === 4) word = word.map((byte) => box[byte]!);
    words.push(word.map((byte, index) => byte ^ words[place - 8]![index]!));
  }
  return words;
};

/** Reverses the encryption's shifting of rows. */
const shifted = Array.from({ length: 16 }, (_, index) => (index - 4 * (index % 4) + 16) % 16);

const unmix = ([a, b, c, d]: number[]): number[] =>
  [
    [14, 11, 13, 9],
    [9, 14, 11, 13],
    [13, 9, 14, 11],
    [11, 13, 9, 14],
  ].map(([w, x, y, z]) => multiply(a!, w!) ^ multiply(b!, x!) ^ multiply(c!, y!) ^ multiply(d!, z!));

export const decryptAesCbc = (key: Uint8Array, vector: Uint8Array, data: Uint8Array): Uint8Array => {
  const { box, inverse } = createBoxes();
  const words = expandKey(key, box);
  const roundKey = (round: number): number[] => words.slice(round * 4, round * 4 + 4).flat();
  const addKey = (block: number[], round: number): number[] =>
    block.map((byte, index) => byte ^ roundKey(round)[index]!);

  const plain: number[] = [];
  for (let start = 0, previous = vector; start < data.length; start += 16) {
    const cipher = data.slice(start, start + 16);
    let block = addKey([...cipher], ROUNDS);
    for (let round = ROUNDS - 1; round >= 0; round -= 1) {
      const current: number[] = block;
      block = addKey(
        shifted.map((place) => inverse[current[place]!]!),
        round,
      );
      if (round > 0) block = [0, 4, 8, 12].flatMap((column) => unmix(block.slice(column, column + 4)));
    }
    plain.push(...block.map((byte, index) => byte ^ previous[index]!));
    previous = cipher;
  }
  // The last byte is the number of padding bytes.
  return Uint8Array.from(plain.slice(0, plain.length - (plain.at(-1) ?? 0)));
};
