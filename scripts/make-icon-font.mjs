// Compiles assets/icons/glyphs.tsv into the icon font assets/fonts/ticon.ttf.
//   node scripts/make-icon-font.mjs
import { readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { Readable } from 'node:stream';
import { fileURLToPath } from 'node:url';
import svg2ttf from 'svg2ttf';
import { SVGIcons2SVGFontStream } from 'svgicons2svgfont';

const root = join(dirname(fileURLToPath(import.meta.url)), '..');
const iconsFolder = join(root, 'node_modules/@phosphor-icons/core/assets');

const EM = 1024;
// Line box and glyph square are the same em square, and it sits where a Chinese character's does.
const DESCENT = 128;

function readGlyphs() {
  const [, ...rows] = readFileSync(join(root, 'assets/icons/glyphs.tsv'), 'utf8')
    .split('\n')
    .filter((line) => line !== '' && !line.startsWith('#'));
  return rows.map((row) => {
    const [code, , icon, weight] = row.split('\t');
    return { code: code.slice(2), file: join(iconsFolder, weight, `${icon}.svg`) };
  });
}

function makeSvgFont(glyphs) {
  return new Promise((resolve, reject) => {
    const font = new SVGIcons2SVGFontStream({
      fontName: 'ticon',
      fontHeight: EM,
      descent: DESCENT,
      fixedWidth: true,
      normalize: true,
      round: 10,
      log: () => {},
    });
    const parts = [];
    font.on('data', (part) => parts.push(part));
    font.on('end', () => resolve(Buffer.concat(parts.map((part) => Buffer.from(part))).toString('utf8')));
    font.on('error', reject);
    for (const { code, file } of glyphs) {
      const svg = Readable.from([readFileSync(file)]);
      svg.metadata = { name: `u${code}`, unicode: [String.fromCharCode(Number.parseInt(code, 16))] };
      font.write(svg);
    }
    font.end();
  });
}

const sumOf = (bytes) => {
  let sum = 0;
  for (let at = 0; at + 3 < bytes.length; at += 4) sum = (sum + bytes.readUInt32BE(at)) >>> 0;
  return sum;
};

// svg2ttf adds a line gap of 9 %, which would push every icon off the middle of its line.
function removeLineGap(ttf) {
  const table = (tag) => {
    const entry = ttf.indexOf(tag, 12, 'latin1');
    const start = ttf.readUInt32BE(entry + 8);
    const paddedLength = Math.ceil(ttf.readUInt32BE(entry + 12) / 4) * 4;
    return { entry, bytes: ttf.subarray(start, start + paddedLength) };
  };
  const os2 = table('OS/2');
  os2.bytes.writeInt16BE(0, 72); // sTypoLineGap
  os2.bytes.writeUInt16BE(EM - DESCENT, 74); // usWinAscent
  ttf.writeUInt32BE(sumOf(os2.bytes), os2.entry + 4);
  const head = table('head');
  head.bytes.writeUInt32BE(0, 8);
  head.bytes.writeUInt32BE((0xb1b0afba - sumOf(ttf)) >>> 0, 8); // checkSumAdjustment
  return ttf;
}

const glyphs = readGlyphs();
const { buffer } = svg2ttf(await makeSvgFont(glyphs), {
  ts: 0, // the same table gives the same bytes
  copyright: 'Phosphor Icons, MIT licence',
  description: 'Icons of the app',
  url: 'https://phosphoricons.com',
});
const font = removeLineGap(Buffer.from(buffer));
writeFileSync(join(root, 'assets/fonts/ticon.ttf'), font);
console.log(`ticon.ttf: ${glyphs.length} glyphs, ${font.length} bytes`);
