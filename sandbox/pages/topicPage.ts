import { createDice } from '../world/dice';
import { goodsCategories } from '../world/goods/categories';
import { colours } from '../world/goods/colours';
import { cards } from './layout';

const CARDS = 10;

/** What a topic shows: goods of its theme by category. A press leads to the search, which the app opens itself. */
export const topicPage = (id: string): string => {
  const throws = createDice(1).row('topic', id);
  const shown = throws.some(goodsCategories, CARDS).map(({ name, least, garments }) => ({
    address: `/pages/search-entry/search-result?keyword=${encodeURIComponent(name)}`,
    picture: `/pictures/goods/${throws.pick(garments)}/${throws.pick(colours)}/0.jpg`,
    name,
    note: `¥${least} 起`,
  }));
  return cards(shown);
};
