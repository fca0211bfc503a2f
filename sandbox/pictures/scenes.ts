import { createDice } from '../world/dice';
import { garment, garmentNames } from './garments';

const dice = createDice(7);

/** Cloth colours by the name that a stall gives them. */
export const clothColours = {
  白色: '#f3f1ec',
  黑色: '#2b2d33',
  灰色: '#a9adb3',
  杏色: '#e6d3b8',
  卡其: '#c8ad82',
  粉色: '#eab8bf',
  红色: '#b5343c',
  蓝色: '#7f9fc4',
  藏青: '#2e3a5c',
  绿色: '#7f9f86',
  紫色: '#a795c2',
  黄色: '#e9cf7d',
  '浅卡其色（加绒加厚款）奶茶杏': '#d3b894',
  '黑色【现货当天发】高品质不起球': '#34353a',
  '雾霾蓝（长款过膝）送同色腰带': '#8fa3b5',
} as const;

const grounds = ['#e9e3d9', '#dfe5ea', '#e8ddd8', '#d6ded4', '#ece8e1', '#dcdce4'];

const shade = (id: string): string =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#fff" stop-opacity=".5"/>` +
  `<stop offset=".5" stop-color="#fff" stop-opacity="0"/><stop offset="1" stop-opacity=".12"/></linearGradient>`;

const rail =
  '<path d="M0 44H600" stroke="#777" stroke-width="5"/><path d="M300 44q22 0 22 22t-22 26" fill="none" stroke="#999" stroke-width="5"/>';

/** Of a goods picture, in either direction. */
export const SCENE_SIZE = 600;

/** One goods picture, 600 × 600: a garment in its colour, on a rail, on the floor or by a window. */
export const goodsScene = (name: string, colour: string, view: number): string => {
  const words = [name, colour, view];
  const cloth = clothColours[colour as keyof typeof clothColours];
  const ground = grounds[dice.between(0, grounds.length - 1, ...words)];
  // The one garment that is drawn with its hanger.
  const isHung = name === 'coat-wool';
  const scale = 1.12 + dice.chance('scale', ...words) * 0.22 + (view % 3 === 2 ? 0.5 : 0);
  const offset = 300 - 200 * scale;
  const turn = isHung ? 0 : dice.between(-5, 5, 'turn', ...words);
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 600 600"><defs>${shade('light')}</defs>` +
    `<path d="M0 0H600V600H0Z" fill="${ground}"/><path d="M0 0H600V600H0Z" fill="url(#light)"/>${isHung ? rail : ''}` +
    `<ellipse cx="306" cy="${isHung ? 560 : 500}" rx="190" ry="16" opacity=".1"/>` +
    `<g transform="rotate(${turn} 300 300) translate(${offset} ${offset + 12}) scale(${scale})">${garment(name, cloth, undefined, 'a')}</g></svg>`
  );
};

/** The garment alone, for cells that have a ground of their own. */
export const cutoutScene = (name: string, colour: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 400">` +
  `${garment(name, clothColours[colour as keyof typeof clothColours], undefined, 'a')}</svg>`;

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
  const size = Math.min(width * 0.62, height * 0.74);
  const middle = hasWords ? 0.84 : 0.5;
  const garments = (hasWords ? [0, 1] : [0, 1, 2]).map((index) => {
    const chosen = dice.pick(garmentNames, name, index);
    const left = width * (middle + (index - 1) * (width > height ? 0.24 : 0.2)) - size / 2;
    const top = height * (width > height ? 0.16 : 0.3 + (index % 2) * 0.12);
    return `<g transform="translate(${left} ${top}) scale(${size / 400})">${garment(chosen, undefined, undefined, `g${index}`)}</g>`;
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
