import type { OwnStall } from '@/framework/api/records/seller';
import type { Goods } from '../goods/goods';
import { areaOf, type World } from '../World';
import { goodsCountOf } from './shelves';
import type { Stall } from './stalls';

/** The settings for syncing a stall's goods with a Taobao shop. */
export type TaobaoSync = Pick<
  OwnStall,
  'syn_disable' | 'item_user_nick' | 'item_shop_url' | 'price_mode' | 'price_formula' | 'privilege_desc'
>;

/** The front page of the shop that a Taobao account has. */
export const taobaoShopOf = (world: World, nick: string): string =>
  `https://shop${world.dice.between(10000000, 99999999, 'taobao shop', nick)}.taobao.com`;

const MANY = 1000;

/** Initially only the largest stalls are synced, because nobody enters thousands of goods by hand. */
export const taobaoSyncOf = areaOf((world: World, { sid, wangwang }: Stall): TaobaoSync => {
  const isOn = goodsCountOf(sid) >= MANY;
  return {
    syn_disable: isOn ? 0 : 1,
    item_user_nick: isOn ? wangwang : '',
    item_shop_url: isOn ? taobaoShopOf(world, wangwang) : '',
    price_mode: isOn ? 'formula' : '',
    price_formula: isOn ? 'y=x*0.4' : '',
    privilege_desc: isOn ? '打4折' : '',
  };
});

/** Whether the prices also come from Taobao. */
export const isFromTaobao = (world: World, { stall }: Pick<Goods, 'stall'>): boolean =>
  taobaoSyncOf(world, stall).syn_disable === 0;
