import type { Throws } from '../dice';

const first = '伊米安艾洛茉芷沐若南初锦云雅妍诺依澜简木林星青晴白月小糖鹿桃';
const second = '曼朵琪菲尚语禾莎恩珂宁夏蓝木衣巷里舍格子都韵彩歌屿柚间可丽思';

const endings: Record<string, string> = {
  女装: '时装 女装 服饰 衣橱 衣舍 制衣',
  大码女装: '大码女装 服饰 时装',
  中老年女装: '妈妈装 服饰 女装',
  男装: '男装 服饰 制衣 男人衣柜',
  童装: '童装 童衣坊 童品',
  '内衣/家居服': '家居服 内衣 睡衣 针织',
  运动服饰: '运动 运动服饰 户外',
  女鞋: '女鞋 鞋坊 鞋业',
  男鞋: '男鞋 鞋业 鞋服',
  箱包: '箱包 皮具 包袋',
  居家布艺: '家居 布艺 家纺',
};

/** Coprime to the number of pairs, so that every stall gets a different name and neighbours get dissimilar ones. */
const STEP = 37;

/** "伊曼时装", for the n-th stall of the platform. */
export const stallName = (trade: string, n: number, throws: Throws): string => {
  const place = n * STEP;
  const pair = `${first[place % first.length]}${second[Math.floor(place / first.length) % second.length]}`;
  return `${pair}${throws.pick((endings[trade] ?? '服饰').split(' '))}`;
};
