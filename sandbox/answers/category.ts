/*
 * Answers questions about goods categories: those recommended for a site, those in which a site
 * listed goods during some days, and the names behind category numbers. None of them needs a
 * signed-in user, and each translates the world's category objects into the field names of its own
 * reply.
 */
import type { RecommendedCategory } from '@/framework/api/records/category';
import { findCategory, type CategoryGroup, type GoodsCategory } from '../world/goods/categories';
import { searchGoods } from '../world/goods/searchGoods';
import { recommendedCategoriesOf } from '../world/stalls/specialities';
import type { Answers } from './answer';

/**
 * In seconds, the unit in which getAutocate counts back from its date: 7 days are 604800.
 */
const DAY = 86400;

const recommended = ({ cid, name }: GoodsCategory): RecommendedCategory => ({
  cate_id: cid,
  cate_name: name,
  display_name: name,
});

export const category: Answers<'category'> = {
  getCateRecommendList: (_world, { zdid }) => ({ items: recommendedCategoriesOf(zdid).map(recommended) }),

  /** The categories of the goods that were listed in the given days up to a date. */
  getAutocate: (world, { zdid, days, date }) => {
    const goods = searchGoods(world, { siteId: zdid, itemCreateGte: date - days * DAY, itemCreateLte: date });
    // Both sets compare objects by identity, which works as long as goods and groups share the
    // same category objects. Starting from each group's own leaves then keeps their order and
    // lists each leaf once, however many goods it has.
    const leaves = new Set(goods.map((one) => one.category));
    const groups = new Set<CategoryGroup>([...leaves].map(({ group }) => group));
    return {
      CateInfos: [...groups].map((group) => ({
        Cname: group.name,
        Cid: group.id,
        CateItem: group.leaves.filter((leaf) => leaves.has(leaf)).map(({ cid, name }) => ({ Cid: cid, Cname: name })),
      })),
    };
  },

  getCategoryName: (_world, { cids }) => ({
    items: cids.flatMap((number) => {
      // An unknown number adds nothing, so the reply can be shorter than the list asked for and
      // must be matched by cid, not by position.
      const found = findCategory(number);
      return found ? [{ cid: found.cid, display_name: found.name, parent_cid: found.top.cid }] : [];
    }),
  }),
};
