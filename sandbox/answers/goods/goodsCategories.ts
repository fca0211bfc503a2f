import type { MarketGoodsCategory } from '@/framework/api/records/category';
import { categoriesUnder, findTopCategory } from '../../world/goods/categories';
import { boardsOf } from '../../world/stalls/rankings';
import { recommendedCategoriesOf, topCategoriesOf } from '../../world/stalls/specialities';
import type { World } from '../../world/World';
import type { Answers } from '../answer';
import { categoryGroup, categoryList, goodsCategory, recommendedEntry, topCategory } from '../shapes/category';

/** The bag market has only one trade: it returns that trade's categories instead of top categories. */
const BAG_MARKET = 55;

const topsOf = (zdid: number) =>
  zdid === BAG_MARKET
    ? [...categoriesUnder(topCategoriesOf(zdid).map(({ id }) => id))].map(goodsCategory)
    : topCategoriesOf(zdid).map(topCategory);

/** What the recommended entry holds: categories, a search word and a stall ranking. */
const recommended = (world: World, zdid: number): MarketGoodsCategory[] => {
  const hot = recommendedCategoriesOf(zdid).map((leaf) => ({
    ...goodsCategory(leaf),
    tag_id: 1,
    tag: { name: '热门类目' },
  }));
  const [first] = hot;
  if (!first) return [];
  const { cid: _cid, ...word } = { ...first, id: 1, display_name: '现货', tag_id: 2, tag: { name: '发现' } };
  const [ranked] = boardsOf(world, zdid, 'category').flatMap(({ category }) => category ?? []);
  if (!ranked) return [...hot, word];
  const { img_transparent: img_url, cate_id, name } = goodsCategory(ranked);
  return [...hot, word, { ...word, id: 2, display_name: `${name}榜`, is_ranking: 1, img_url, cate_id }];
};

export const goodsCategories: Answers<'item'> = {
  getItemCategory: (world, { site_id, parent_cid, def_field, cate_name }, { apiVersion }) => {
    const zdid = Number(site_id) || 0;
    if (!parent_cid) return categoryList([...(def_field === '1' ? [recommendedEntry] : []), ...topsOf(zdid)]);
    if (apiVersion === 'v1') {
      return parent_cid === '-1' ? recommended(world, zdid) : [...categoriesUnder([parent_cid])].map(goodsCategory);
    }
    // Home names the category as well. Filters ask for stalls by its `cid` and for goods by its `id`, in the same words.
    const top = (!cate_name && findTopCategory('id', parent_cid)) || findTopCategory('cid', parent_cid);
    return categoryList((top?.groups ?? []).map(categoryGroup));
  },
};
