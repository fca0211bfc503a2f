/**
 * Turns a short table into city records that each hold their markets, with ids taken from
 * positions.
 */
export interface CityMarket {
  id: number;
  name: string;
}

export interface City {
  id: number;
  name: string;
  district: string;
  markets: CityMarket[];
}

/**
 * Order is identity: 佛山 at index 1 becomes city 12 with markets 120 and 121, so a new row belongs
 * at the end.
 */
const rows: [name: string, district: string, markets: string][] = [
  ['广州', '番禺区南村镇', '中大面料城 沙溪服装城 江南大道制衣区'],
  ['佛山', '禅城区张槎', '张槎针织城 环市童装城'],
  ['东莞', '虎门镇', '虎门富民服装城 大朗毛织城'],
  ['汕头', '潮南区峡山', '谷饶针织城'],
  ['新塘', '增城区', '新塘牛仔城'],
  ['杭州', '余杭区乔司', ''],
];

/** Where factories stand, with the markets around which they gather. */
export const cities: readonly City[] = rows.map(([name, district, markets], index) => ({
  id: 11 + index,
  name,
  district,
  markets: markets
    .split(' ')
    .filter(Boolean)
    .map((market, place) => ({ id: (11 + index) * 10 + place, name: market })),
}));
