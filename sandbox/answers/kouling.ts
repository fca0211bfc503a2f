import { findGoods, goodsOfSite } from '../world/goods/goods';
import { goodsPicture } from '../world/goods/goodsPictures';
import type { Answers } from './answer';

/** As Taobao writes them: "https://m.tb.cn/h.5xYz" and "￥AbCd123￥". */
const SHARE_CODE = /tb\.cn\/(?:\w+\.)?(\w+)|[￥¥€$](\w{8,})[￥¥€$]/;
const GOODS_LINK = /taobao\.com\/\S*[?&]id=(\d+)/;

const TAOBAO_IDS = 600000000000;

export const kouling: Answers<'kouling'> = {
  /** A link to a goods contains its id. A share code is mapped to some goods, always the same one for the same code. */
  taokouling: (world, { kouling: text = '' }) => {
    const [, link] = GOODS_LINK.exec(text) ?? [];
    const [, short, long] = SHARE_CODE.exec(text) ?? [];
    const code = short ?? long;
    const goods = link
      ? findGoods(world, Number(link) - TAOBAO_IDS)
      : code && world.dice.pick(goodsOfSite(world, 42), 'taobao', code);
    if (!goods) return { success: false };
    return { success: true, pic_url: goodsPicture(goods), title: goods.title, price: goods.price.toFixed(2) };
  },
};
