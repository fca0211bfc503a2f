import { findGoods, goodsOfStall, type Goods } from '../world/goods/goods';
import { goodsPicture } from '../world/goods/goodsPictures';
import { findStall, type Stall } from '../world/stalls/stalls';
import type { World } from '../world/World';
import { cards, escapeHtml, layout } from './layout';

const card = (goods: Goods) => ({
  address: `/pages/goods/details.html?gid=${goods.gid}`,
  picture: goodsPicture(goods),
  name: goods.title,
  note: `¥${goods.pricePifa}`,
});

const placeOf = ({ market, floor, dangkouNo }: Stall): string =>
  escapeHtml(`${market.name} ${floor.name} ${dangkouNo}`);

/** The web page of a shared goods, for people without the app. */
export const goodsPage = (world: World, gid: string): string | undefined => {
  const goods = findGoods(world, gid);
  if (!goods) return undefined;
  const { stall, itemNo, pricePifa, colours, sizes } = goods;
  const others = goodsOfStall(world, stall).filter((other) => other !== goods && other.isOnSale);
  return layout(
    goods.title,
    `<img src="${goodsPicture(goods)}_750x750.jpg" alt=""><p class="price">¥${pricePifa}</p>` +
      `<p>货号 ${escapeHtml(itemNo)}<br>颜色 ${colours.join('、')}<br>尺码 ${sizes.join('、')}</p>` +
      `<p><a href="/pages/shop?shop_id=${stall.sid}">${escapeHtml(stall.shopName)}</a><br><small>${placeOf(stall)}</small></p>` +
      `<a class="button" href="/pages/app">在App中打开</a><h2>本店其他宝贝</h2>${cards(others.slice(0, 4).map(card))}`,
  );
};

export const stallPage = (world: World, sid: string): string | undefined => {
  const stall = findStall(world, sid);
  if (!stall) return undefined;
  const goods = goodsOfStall(world, stall).filter(({ isOnSale }) => isOnSale);
  return layout(
    stall.shopName,
    `<p>${placeOf(stall)}<br>${escapeHtml(stall.notice)}</p>${cards(goods.slice(0, 10).map(card))}`,
  );
};
