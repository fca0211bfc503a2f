import type { Region } from '@/framework/api/records/address';
import { isInRegion, regionLevels, regionPathTo } from '@/framework/config/regionTable';

/** A region's full name, "杭州市", or its short one, "杭州", which counts only beside the name of another region. */
interface Spelling extends Region {
  level: number;
  text: string;
  isFull: boolean;
}

export interface FoundRegion {
  /** Province, city and district, as far as the text contains them. */
  regions: Region[];
  start: number;
  end: number;
}

const PEOPLES =
  '朝鲜|土家|布依|哈尼|景颇|傈僳|蒙古|哈萨克|柯尔克孜|维吾尔|苗|藏|羌|彝|侗|壮|傣|白|回|满|瑶|畲|黎|土|撒拉|达斡尔';
const ENDINGS = [
  new RegExp(`((${PEOPLES})族?)*自治[区州县旗]$`),
  /(特别行政区|地区|林区|新区|矿区|[省市区县盟旗])$/,
] as const;

const shortName = (name: string): string => {
  const ending = ENDINGS.find((pattern) => pattern.test(name));
  return ending ? name.replace(ending, '') : name;
};

const spellingsOf = (region: Region, level: number): Spelling[] => {
  const short = shortName(region.name);
  const full = { ...region, level, text: region.name, isFull: true };
  return short.length < 2 || short === region.name ? [full] : [full, { ...full, text: short, isFull: false }];
};

/** By their first character, so that a text can be searched quickly at each position. */
const spellings = new Map<string, Spelling[]>();
for (const [level, regions] of regionLevels.entries()) {
  for (const spelling of regions.flatMap((region) => spellingsOf(region, level))) {
    const first = spelling.text.charAt(0);
    spellings.set(first, [...(spellings.get(first) ?? []), spelling]);
  }
}

const GAP = /[\s,，、/·-]*/y;

const afterGap = (text: string, place: number): number => {
  GAP.lastIndex = place;
  GAP.test(text);
  return GAP.lastIndex;
};

type Chain = { spelling: Spelling; end: number }[];

/** All ways to read nested regions, such as a province and its city, one after the other from a position on. */
const chainsAt = (text: string, place: number, outer?: Spelling): Chain[] =>
  (spellings.get(text.charAt(place)) ?? [])
    .filter(
      (one) =>
        text.startsWith(one.text, place) && (!outer || (one.level > outer.level && isInRegion(one.id, outer.id))),
    )
    .flatMap((spelling) => {
      const end = place + spelling.text.length;
      const inner = chainsAt(text, afterGap(text, end), spelling);
      return [[{ spelling, end }], ...inner.map((chain) => [{ spelling, end }, ...chain])];
    });

const lengthOf = (chain: Chain): number => chain.reduce((sum, { spelling }) => sum + spelling.text.length, 0);

/** A short name alone may belong to a street, as in "中山路". */
const isClear = (chain: Chain): boolean => chain.length > 1 || Boolean(chain[0]?.spelling.isFull);

/** The region that a text names, with its position. Undefined when several regions of that name match. */
export const findRegion = (text: string): FoundRegion | undefined => {
  const found = Array.from(text).flatMap((_character, start) =>
    chainsAt(text, start)
      .filter(isClear)
      .map((chain) => ({ chain, start, score: chain.length * text.length + lengthOf(chain) })),
  );
  const most = Math.max(...found.map(({ score }) => score));
  const best = found.filter(({ score }) => score === most);
  const last = best[0]?.chain.at(-1);
  if (!last || best.some(({ chain }) => chain.at(-1)?.spelling.id !== last.spelling.id)) return undefined;
  return { regions: regionPathTo(last.spelling.id), start: best[0]?.start ?? 0, end: last.end };
};
