import { goodsCategories } from '../world/goods/categories';
import { colours } from '../world/goods/colours';
import { createDice } from '../world/dice';

const CARDS = 10;

const style =
  '<style>main{display:grid;grid-template-columns:1fr 1fr;gap:12px}a{color:inherit;text-decoration:none}' +
  'img{width:100%;border-radius:8px;display:block;margin-bottom:6px}b{display:block}small{color:#d9152b}</style>';

/** What a topic shows: goods of its theme by category. A press leads to the search, which the app opens itself. */
export const topicPage = (id: string): string => {
  const throws = createDice(1).row('topic', id);
  const cards = throws.some(goodsCategories, CARDS).map(({ name, least, garments }) => {
    const picture = `/pictures/goods/${throws.pick(garments)}/${throws.pick(colours)}/0.jpg_360x360.jpg`;
    const search = `/pages/search-entry/search-result?keyword=${encodeURIComponent(name)}`;
    return `<a href="${search}"><img src="${picture}" alt=""><b>${name}</b><small>¥${least} 起</small></a>`;
  });
  return `${style}<main>${cards.join('')}</main>`;
};
