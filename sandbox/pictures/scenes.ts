import { createDice } from '../world/dice';
import { boxOf, garment, silhouetteOf } from './garments';

const dice = createDice(7);

/** The words of an advert: the first line small, the others large. */
const headline = ([first = '', ...lines]: string[], width: number, height: number): string => {
  const size = Math.min(width * 0.088, height * 0.2);
  const top = height * 0.5 - (lines.length * size * 1.24) / 2 - size * 0.3;
  const line = (text: string, y: number, fontSize: number, weight: number): string =>
    `<text x="${width * 0.05}" y="${y}" font-size="${fontSize}" font-weight="${weight}">${text}</text>`;
  return (
    `<g fill="#3b1610" font-family="PingFang SC, Noto Sans CJK SC, Microsoft YaHei, sans-serif">` +
    `${line(first, top, size * 0.4, 500)}` +
    `${lines.map((text, index) => line(text, top + size * (1.24 * index + 1.2), size, 700)).join('')}</g>`
  );
};

/** What stands side by side on an advert. */
const outfits = [
  ['coat-trench', 'dress-floral', 'cardigan'],
  ['coat-wrap', 'knit-cable', 'skirt-pleated'],
  ['tweed-jacket', 'dress-tea', 'coat-round'],
  ['coat-duffle', 'tee-stripe', 'dress-shirt'],
  ['blouse-bow', 'coat-trench', 'cardigan'],
] as const;

/** Middle and top as shares of the picture, the hindmost first. */
const places = {
  besideWords: [
    [0.57, 0.2],
    [0.83, 0.26],
  ],
  wide: [
    [0.26, 0.2],
    [0.74, 0.2],
    [0.5, 0.26],
  ],
  // Screens cut off the sides of a tall one.
  tall: [
    [0.34, 0.2],
    [0.68, 0.27],
    [0.48, 0.5],
  ],
} as const;

/**
 * A wide or tall picture for an advert: garments before an arch, and the lines that follow the name after "~". The same
 * name draws the same picture.
 */
export const bannerScene = (name: string, width: number, height: number): string => {
  const [, ...words] = name.replace(/-\d+x\d+$/, '').split('~');
  const [ground, arch, deep] = dice.pick(
    [
      ['#f0d4c4', '#f7e7de', '#e3ae96'],
      ['#d8e2d9', '#ebf1eb', '#aac3b0'],
      ['#d9e1ee', '#ecf0f7', '#aebfd9'],
      ['#efe3c9', '#f8f1e1', '#dcc48e'],
    ] as const,
    name,
  );
  const hasWords = words.length > 0;
  const isWide = width > height * 1.2;
  const outfit = dice.pick(outfits, 'outfit', name);
  const garments = places[isWide ? (hasWords ? 'besideWords' : 'wide') : 'tall'].map(([x, y], index) => {
    const shown = outfit[index] ?? outfit[0];
    const box = boxOf(shown);
    const scale = Math.min((width * (isWide ? 0.3 : 0.38)) / box.width, (height * 0.64) / box.height);
    const [left, top] = [width * x - (box.x + box.width / 2) * scale, height * y - box.y * scale];
    return (
      `<g transform="translate(${left} ${top}) scale(${scale})"><g transform="translate(4 10)">${silhouetteOf(shown)}</g>` +
      `${garment(shown, `g${index}`)}</g>`
    );
  });
  const [left, top] = [width * (hasWords ? 0.42 : 0.2), height * 0.12];
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}"><path d="M0 0H${width}V${height}H0Z" fill="${ground}"/>` +
    `<path d="M${left} ${height}V${top + width * 0.3}a${width * 0.3} ${width * 0.3} 0 0 1 ${width * 0.6} 0V${height}Z" fill="${arch}"/>` +
    `<path d="M0 ${height * 0.88}H${width}V${height}H0Z" fill="${deep}"/>${garments.join('')}${headline(words, width, height)}</svg>`
  );
};

/** Another firm's mark: the first characters of its name on a round ground. */
export const markScene = (name: string, colour: string): string => {
  const short = name.replace('微信视频号', '视频号').slice(0, 3);
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 144 144"><circle cx="72" cy="72" r="72" fill="#${colour}" opacity=".12"/>` +
    `<text x="72" y="${72 + 15}" font-size="${short.length > 2 ? 36 : 44}" font-weight="700" text-anchor="middle" fill="#${colour}" ` +
    `font-family="PingFang SC, Noto Sans CJK SC, Microsoft YaHei, sans-serif">${short}</text></svg>`
  );
};
