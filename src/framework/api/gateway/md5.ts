/** MD5, by which the gateway signs. Written out because its library brings a whole family of digests to every start. */

const SHIFTS = [
  [7, 12, 17, 22],
  [5, 9, 14, 20],
  [4, 11, 16, 23],
  [6, 10, 15, 21],
];

/** For each quarter: how three words are mixed, and which piece of the block a step takes. */
const QUARTERS: readonly [(b: number, c: number, d: number) => number, (step: number) => number][] = [
  [(b, c, d) => (b & c) | (~b & d), (step) => step],
  [(b, c, d) => (d & b) | (~d & c), (step) => 5 * step + 1],
  [(b, c, d) => b ^ c ^ d, (step) => 3 * step + 5],
  [(b, c, d) => c ^ (b | ~d), (step) => 7 * step],
];

const SINES = Array.from({ length: 64 }, (_, step) => Math.floor(Math.abs(Math.sin(step + 1)) * 2 ** 32));

/** The bytes in whole blocks of 64: a one bit, zeros, and the length in bits at the end. */
const padded = (bytes: Uint8Array): DataView => {
  const view = new DataView(new ArrayBuffer(Math.ceil((bytes.length + 9) / 64) * 64));
  new Uint8Array(view.buffer).set([...bytes, 0x80]);
  view.setUint32(view.byteLength - 8, bytes.length * 8, true);
  view.setUint32(view.byteLength - 4, Math.floor(bytes.length / 2 ** 29), true);
  return view;
};

export const md5 = (bytes: Uint8Array): Uint8Array => {
  const blocks = padded(bytes);
  const state = Int32Array.of(0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476);
  for (let start = 0; start < blocks.byteLength; start += 64) {
    let [a, b, c, d] = state as unknown as [number, number, number, number];
    for (let step = 0; step < 64; step += 1) {
      const [mix, pieceOf] = QUARTERS[step >> 4]!;
      const piece = blocks.getInt32(start + 4 * (pieceOf(step) % 16), true);
      const sum = (a + mix(b, c, d) + piece + SINES[step]!) | 0;
      const shift = SHIFTS[step >> 4]![step % 4]!;
      [a, b, c, d] = [d, (b + ((sum << shift) | (sum >>> (32 - shift)))) | 0, b, c];
    }
    [a, b, c, d].forEach((word, place) => (state[place]! += word));
  }
  const digest = new DataView(new ArrayBuffer(16));
  state.forEach((word, place) => digest.setInt32(4 * place, word, true));
  return new Uint8Array(digest.buffer);
};

/** 32 hexadecimal characters, in lower case. */
export const md5OfText = (text: string): string =>
  Array.from(md5(new TextEncoder().encode(text)), (byte) => byte.toString(16).padStart(2, '0')).join('');
