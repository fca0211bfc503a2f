/** First bytes of a file by its type; WebP files have a second signature further on. */
const SIGNATURES: readonly (readonly [mime: string, start: RegExp])[] = [
  ['image/png', /^89504e470d0a1a0a/],
  ['image/jpeg', /^ffd8ff/],
  ['image/gif', /^47494638/],
  ['image/bmp', /^424d/],
  ['image/tiff', /^(49492a00|4d4d002a)/],
  ['image/webp', /^52494646.{8}57454250/],
];

const EXTENSIONS: readonly (readonly [mime: string, extension: RegExp])[] = [
  ['image/png', /^png$/],
  ['image/jpeg', /^jp(g|eg|e)$/],
  ['image/gif', /^gif$/],
  ['image/webp', /^webp$/],
  ['image/bmp', /^bmp$/],
  ['image/tiff', /^tiff?$/],
  ['image/heic', /^hei[cf]$/],
];

const DATA_URI = /^data:[^;,]*;base64,(.*)$/s;

/** The first 12 bytes as hexadecimal digits. Accepts both Base64 alphabets, and ignores other characters. */
const firstBytes = (base64: string): string => {
  const letters = base64
    .slice(0, 100)
    .replaceAll('-', '+')
    .replaceAll('_', '/')
    .replaceAll(/[^A-Za-z0-9+/]/g, '')
    .slice(0, 16);
  // One letter alone is less than a byte.
  const whole = letters.length % 4 === 1 ? letters.slice(0, -1) : letters;
  return Array.from(atob(whole), (byte) => byte.charCodeAt(0).toString(16).padStart(2, '0')).join('');
};

const findIn = (table: typeof SIGNATURES, text: string): string | undefined =>
  table.find(([, pattern]) => pattern.test(text))?.[0];

const extensionOf = (uri: string): string => (uri.split(/[?#]/)[0] ?? '').split('.').at(-1)?.toLowerCase() ?? '';

/** The type of a picture by its content, or else by its address. */
export const detectImageMime = (base64?: string, uri?: string): string | undefined =>
  (base64 && findIn(SIGNATURES, firstBytes(base64))) ||
  (uri && !uri.startsWith('data:') ? findIn(EXTENSIONS, extensionOf(uri)) : undefined);

export const toDataUri = (base64: string, uri?: string): string =>
  `data:${detectImageMime(base64, uri) ?? 'image/jpeg'};base64,${base64}`;

export const parseBase64FromDataUri = (text: string): string | undefined => DATA_URI.exec(text)?.[1];
