import { colours } from './colours';
import { goodsCategories, topCategories } from './categories';
import type { Goods } from './goods';
import { styleWords } from './styles';

/** Search words, with the words that titles use instead. */
const otherNames: Record<string, string> = {
  外套: '大衣 风衣 西装 西服 夹克 羽绒服 棉衣 毛呢 开衫 小香风 冲锋衣 棒球服',
  大衣: '毛呢外套',
  呢子: '毛呢',
  西服: '西装',
  西装: '西服',
  毛衣: '针织衫 针织开衫',
  针织衫: '毛衣 开衫',
  短袖: 't恤',
  体恤: 't恤',
  上衣: 't恤 衬衫 卫衣 毛衣 针织衫 雪纺衫 打底衫',
  裙子: '裙',
  裙装: '裙',
  半裙: '半身裙',
  裤子: '裤',
  长裤: '休闲裤 牛仔裤 西装裤 西裤 工装裤',
  羽绒: '羽绒服 白鸭绒',
  棉服: '棉衣',
  面包服: '羽绒服 棉衣',
  睡衣: '睡裙 睡袍 家居服',
  包包: '包女 旅行袋',
  鞋子: '鞋 靴',
  运动鞋: '跑鞋 跑步鞋 老爹鞋 板鞋',
  妈妈装: '妈妈 中老年',
  胖妹妹: '大码 胖mm',
  女款: '女',
  男款: '男',
};

const alternatives = new Map(
  Object.entries(otherNames).map(([word, names]): [string, string[]] => [word, names.split(' ')]),
);

/** All words that titles are made of, used to split texts without spaces. */
const vocabulary = [
  ...new Set(
    [
      ...alternatives.keys(),
      ...[...goodsCategories, ...topCategories].map(({ name }) => name),
      ...topCategories.map(({ audience }) => audience),
      ...styleWords,
      ...colours,
    ].map((word) => word.toLowerCase()),
  ),
].toSorted((one, other) => other.length - one.length);

const longestAt = (text: string, place: number): string =>
  vocabulary.find((word) => text.startsWith(word, place)) ?? '';

/** Splits a text such as "黑色大衣女" into words. Unknown parts stay together. */
const wordsIn = (text: string): string[] => {
  const words: string[] = [];
  let unknown = '';
  for (let place = 0; place < text.length;) {
    const word = longestAt(text, place);
    if (word && unknown) words.push(unknown);
    if (word) words.push(word);
    unknown = word ? '' : unknown + text[place];
    place += word.length || 1;
  }
  return unknown ? [...words, unknown] : words;
};

/** The text that a search looks at. Item numbers are also added without punctuation, as people type them. */
export const searchTextOf = ({ title, itemNo, colours: own, stall }: Omit<Goods, 'searchText'>): string =>
  [title, itemNo, itemNo.replace(/[-#]/g, ''), stall.shopName, ...own].join(' ').toLowerCase();

type Test = (text: string) => boolean;

const holding = (word: string): Test => {
  const names = [word, ...(alternatives.get(word) ?? [])];
  return (text) => names.some((name) => text.includes(name));
};

/** Tests whether a text matches what was typed: all its words, in any order, or their synonyms. */
export const meantBy = (typed: string): Test => {
  const words = typed.toLowerCase().split(/\s+/).filter(Boolean);
  const tests = words.map((word): Test => {
    const parts = wordsIn(word).map(holding);
    const isWhole = holding(word);
    return (text) => isWhole(text) || (parts.length > 1 && parts.every((isPart) => isPart(text)));
  });
  return (text) => tests.every((isMeant) => isMeant(text));
};
