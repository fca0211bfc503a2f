import { findCategory, topCategories, type GoodsCategory, type TopCategory } from '../goods/categories';

interface Speciality {
  /** The trades of the site's stalls, assigned in turn: repeated ones are sold by more stalls. */
  trades: string;
  /** Goods categories by their Taobao numbers. */
  hot?: number[];
}

const women = '女装 女装 大码女装 女装 女装 中老年女装';

const bySite: Record<number, Speciality> = {
  42: {
    trades: `${women} 男装 女装 女装 童装 女装 内衣/家居服 女装 女鞋 女装 运动服饰 箱包 女装 男鞋 居家布艺`,
    hot: [50000671, 50010850, 162201, 50023573, 162205],
  },
  48: {
    trades: '内衣/家居服 女装 内衣/家居服 女装 运动服饰 内衣/家居服 女装 童装 内衣/家居服 女装 内衣/家居服 女装 童装',
    hot: [50000671, 162201, 50023573, 162205, 50012772, 162404, 123216004, 50012771, 121406022, 121424009],
  },
  52: {
    trades: '男装 女装 女装 男装 男装 女装 男装 女装 大码女装 男装 女装',
    hot: [50010167, 3035, 162205, 50000436, 162201, 1623, 50010158],
  },
  43: { trades: '女装 女装 中老年女装 女装 女装' },
  55: { trades: '箱包' },
  46: { trades: '大码女装 女装 大码女装 中老年女装 男装' },
  56: { trades: '运动服饰 运动服饰 内衣/家居服' },
  44: { trades: '箱包 箱包 箱包 男鞋' },
  54: { trades: '女鞋 女鞋 男鞋 童装' },
  28: { trades: '女鞋' },
  41: { trades: '童装 女装 童装 居家布艺' },
  595: { trades: '男鞋 运动服饰 男鞋 男装 运动服饰' },
  596: { trades: '女装 居家布艺 女装 男装' },
  597: { trades: '女装 童装 女装 运动服饰' },
  598: { trades: '居家布艺 箱包 居家布艺 童装 运动服饰' },
};

/** In the order in which the site's stalls take them up. */
export const tradesOf = (zdid: number): TopCategory[] =>
  (bySite[zdid]?.trades ?? '').split(' ').flatMap((name) => topCategories.find((top) => top.name === name) ?? []);

/** The top categories that have goods on a site, its own trade first; without a site all of them. */
export const topCategoriesOf = (zdid?: number): readonly TopCategory[] =>
  zdid ? [...new Set(tradesOf(zdid))] : topCategories;

/** What people come to a site for. */
export const hotCategoriesOf = (zdid: number): GoodsCategory[] =>
  (bySite[zdid]?.hot ?? []).flatMap((cid) => findCategory(cid) ?? []);

const RECOMMENDED = 16;

/** The recommended categories of a site: its hot ones, then the first of each group, the second … */
export const recommendedCategoriesOf = (zdid = 0): GoodsCategory[] => {
  const groups = topCategoriesOf(zdid).flatMap((top) => top.groups);
  const others = [0, 1, 2, 3, 4, 5].flatMap((place) => groups.flatMap(({ leaves }) => leaves[place] ?? []));
  return [...new Set([...hotCategoriesOf(zdid), ...others])].slice(0, RECOMMENDED);
};
