import { searchGoods } from '../world/goods/searchGoods';
import type { Answers } from './answer';
import { advertisedGoods } from './shapes/goods';

/** The promoted goods that a page shows first, by page. */
const rules = {
  sks: [{ rule_id: 11, rule_name: 'F10', categories: [], count: 40 }],
  'sks-kid': [
    { rule_id: 3, rule_name: 'T1', categories: ['164'], count: 4 },
    { rule_id: 4, rule_name: 'T2', categories: ['164'], count: 4 },
  ],
};

export const advert: Answers<'advert'> = {
  getCommonAdvertByRulesId: (world, { page_rule, site_id }) => ({
    items: rules[page_rule].map(({ rule_id, rule_name, categories, count }) => {
      const goods = searchGoods(world, { siteId: site_id, cateIds: categories, feature: ['flagship'] });
      const chosen = world.dice.row('rule', rule_id, site_id).some(goods, count);
      return { rule_id, rule_name, items: chosen.map(advertisedGoods) };
    }),
  }),
};
