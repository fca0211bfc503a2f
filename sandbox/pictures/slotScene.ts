/** Parts of a page on a phone: [left, top, width, height]. The first is where the advert stands. */
type Part = readonly [number, number, number, number];

const search: Part = [150, 100, 100, 14];

const cards = (top: number): Part[] =>
  [top, top + 74].flatMap((y): Part[] => [
    [150, y, 47, 64],
    [203, y, 47, 64],
  ]);

const rows = (top: number): Part[] => [0, 1, 2, 3].map((row): Part => [150, top + row * 34, 100, 26]);

const layouts: Record<string, Part[]> = {
  banner: [[150, 100, 100, 46], ...cards(160)],
  grid: [...cards(124), search],
  list: [...rows(124), search],
  full: [[142, 92, 116, 400]],
};

/** Where on a page an advert slot lies. */
export const slotScene = (layout: string): string => {
  const [advert, ...others] = layouts[layout] ?? [];
  const draw = ([x, y, width, height]: Part, fill: string): string =>
    `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="4" fill="${fill}"/>`;
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="80 60 240 240"><path d="M0 0H400V400H0Z" fill="#eff1f5"/>` +
    `<rect x="138" y="76" width="124" height="300" rx="14" fill="#fff" stroke="#c3c8d1" stroke-width="4"/>` +
    `<rect x="182" y="84" width="36" height="6" rx="3" fill="#c3c8d1"/>` +
    `${others.map((part) => draw(part, '#dde1e8')).join('')}${advert ? draw(advert, '#d9152b') : ''}</svg>`
  );
};
