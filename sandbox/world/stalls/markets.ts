/*
 * Lists the markets of each site with their floors, built once from a table when the module loads.
 * Ids are computed from positions in that table, and applications refer to them, so a row inserted
 * before others renumbers those after it.
 */
import { sites } from '../sites';

export interface Market {
  id: number;
  zdid: number;
  name: string;
  alias: string;
  floors: Floor[];
  /** The top categories that fill it; every one where nothing is said. */
  trades?: string[];
}

export interface Floor {
  id: number;
  name: string;
  /**
   * Points back to the market that holds it, so the two form a cycle that plain JSON can't write.
   */
  market: Market;
}

type Row = [name: string, floors: number, trades?: string];

const rows: Record<number, Row[]> = {
  42: [
    ['南岸服装城', 6],
    ['站前时装大厦', 6],
    ['新万汇服装市场', 5],
    ['沙园南城', 5],
    ['金麟国际时装城', 4],
    ['东濠国际外贸服装交易中心北区', 4],
  ],
  48: [
    ['谷饶家居服市场', 5, '内衣/家居服'],
    ['峡山内衣城', 4, '内衣/家居服'],
    ['潮汇服装城', 4, '女装 童装 运动服饰'],
    ['练江针织市场', 3, '女装 童装 运动服饰'],
  ],
  52: [
    ['荔江牛仔城', 5],
    ['东华牛仔市场', 4],
    ['大敦服装城', 4],
    ['夏埔批发市场', 3],
  ],
  43: [
    ['四季时装城', 6],
    ['钱江国际服装品牌交易中心', 4],
  ],
  55: [
    ['白洋箱包城', 5],
    ['和顺国际箱包市场', 4],
  ],
  46: [
    ['芦江服饰城', 5],
    ['南大门市场', 4],
  ],
  56: [
    ['海滨泳装城', 3],
    ['滨海服装市场', 3],
  ],
  44: [
    ['岭南皮革城', 4],
    ['花都皮具中心', 3],
  ],
  54: [
    ['榕江鞋城', 4],
    ['砲台鞋业市场', 3],
  ],
  28: [
    ['锦西鞋都', 5],
    ['双江鞋城', 4],
  ],
  41: [
    ['澄海童装城', 4],
    ['长平服装市场', 3],
  ],
  595: [
    ['狮城服装市场', 5],
    ['晋江鞋城', 4],
  ],
  596: [
    ['清溪羊绒市场', 4],
    ['亚洲羊绒城', 3],
  ],
  597: [
    ['天门服装城', 4],
    ['岳口制衣市场', 3],
  ],
  598: [
    ['稠江小商品城', 5],
    ['绣湖服装市场', 4],
  ],
};

export const markets: readonly Market[] = sites.flatMap(({ zdid }) =>
  (rows[zdid] ?? []).map(([name, floors, trades], index) => {
    // The second market of site 42 is 4202, and its third floor 420203.
    const id = zdid * 100 + index + 1;
    // Drops the common words of the trade: 新万汇服装市场 becomes 新万汇.
    const alias = name.replace(/国际|服装|批发|市场|时装/g, '');
    // Floors are added afterwards because each one needs the finished market object to point to.
    const market: Market = { id, zdid, name, alias, floors: [], trades: trades?.split(' ') };
    market.floors = Array.from({ length: floors }, (_, storey) => ({
      id: id * 100 + storey + 1,
      name: `${storey + 1}F`,
      market,
    }));
    return market;
  }),
);

/**
 * Compared as texts, so 42 and '42' find the same markets; an unknown site gives an empty list.
 */
export const marketsOf = (zdid: number | string): Market[] =>
  markets.filter((market) => String(market.zdid) === String(zdid));

export const findMarket = (id: number | string | undefined): Market | undefined =>
  markets.find((market) => String(market.id) === String(id));
