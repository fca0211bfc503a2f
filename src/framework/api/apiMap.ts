import { index } from './table/home';
import { site } from './table/site';
import { item } from './table/item';
import { market } from './table/market';
import { account } from './table/account';
import { common } from './table/common';
import { user } from './table/user';
import { goodsbrowsing } from './table/goodsbrowsing';
import { withdraw } from './table/withdraw';
import { seller } from './table/seller';
import { shop_data } from './table/shop_data';
import { news } from './table/news';
import { cart } from './table/cart';
import { order_common } from './table/order_common';
import { order_commonv2 } from './table/order_commonv2';
import { order } from './table/order';
import { orderv2 } from './table/orderv2';
import { pay } from './table/pay';
import { payext } from './table/payext';
import { identityauth } from './table/identityauth';
import { warehouse } from './table/warehouse';
import { search } from './table/search';
import { promote } from './table/promote';
import { msg } from './table/msg';
import { vip } from './table/vip';
import { video } from './table/video';
import { log } from './table/log';
import { tusou } from './table/tusou';
import { kouling } from './table/kouling';
import { live } from './table/live';
import { greentext } from './table/greentext';
import { points } from './table/points';
import { factory } from './table/factory';
import { shoprank } from './table/shoprank';
import { temporary } from './table/temporary';
import { advert } from './table/advert';
import { category } from './table/category';
import { getMsgMenuWithoutAuthV4 } from './table/sample';
import { onekey } from './table/onekey';
import { tencent_cloud } from './table/tencent_cloud';

/** Every call of the app to the platform, by namespace. */
export const apiMap = {
  index,
  site,
  item,
  market,
  account,
  common,
  user,
  goodsbrowsing,
  withdraw,
  seller,
  shop_data,
  news,
  cart,
  order_common,
  order_commonv2,
  order,
  orderv2,
  pay,
  payext,
  identityauth,
  warehouse,
  search,
  promote,
  msg,
  vip,
  video,
  log,
  tusou,
  kouling,
  live,
  greentext,
  points,
  factory,
  shoprank,
  temporary,
  advert,
  category,
  getMsgMenuWithoutAuthV4,
  onekey,
  tencent_cloud,
};

export type ApiMap = typeof apiMap;
