import type { ApiMap } from '../../src/framework/api/apiMap';
import { account } from './account';
import { addresses } from './addresses';
import { advert } from './advert';
import { afterSale } from './afterSale';
import type { Answers } from './answer';
import { bills, oldBills } from './bills';
import { cart } from './cart';
import { category } from './category';
import { common } from './common';
import { factory } from './factory';
import { followed } from './followed';
import { goodsbrowsing } from './goodsbrowsing';
import { index } from './home';
import { identityauth } from './identityauth';
import { item } from './item';
import { kouling } from './kouling';
import { live } from './live';
import { log } from './log';
import { market } from './market';
import { msg } from './msg';
import { news } from './news';
import { onekey } from './onekey';
import { order } from './order';
import { orderChoices } from './orderChoices';
import { orderNotices } from './orderNotices';
import { orderv2 } from './orderv2';
import { pay } from './pay';
import { payPassword } from './payPassword';
import { points } from './points';
import { promote } from './promote';
import { search } from './search';
import { seller } from './seller';
import { shop_data } from './shopData';
import { shoprank } from './shoprank';
import { site } from './site';
import { temporary } from './temporary';
import { tencent_cloud } from './tencentCloud';
import { goodsStock } from './goods/goodsStock';
import { ownStalls } from './stalls/ownStalls';
import { stallDays, stallFigures, stallTakings } from './stalls/stallFigures';
import { stallStock } from './stalls/stallStock';
import { transfers } from './transfers';
import { tusou } from './tusou';
import { user } from './user';
import { video } from './video';
import { vip } from './vip';
import { warehouse } from './warehouse';
import { withdrawals, withdrawing } from './wallet';

/** Everything that the sandbox can answer, by namespace. */
export const answers: { [Namespace in keyof ApiMap]?: Answers<Namespace> } = {
  account,
  advert,
  cart,
  category,
  common,
  factory,
  goodsbrowsing,
  identityauth,
  index,
  item,
  live,
  kouling,
  log: { ...log, ...stallTakings },
  market,
  msg,
  news,
  onekey,
  order,
  order_commonv2: { ...addresses, ...orderNotices, ...orderChoices },
  orderv2,
  pay: { ...pay, ...payPassword, ...withdrawing, ...bills },
  payext: { ...withdrawals, ...transfers },
  points,
  promote,
  search,
  seller: { ...seller, ...ownStalls, ...stallStock, ...stallFigures },
  shop_data: { ...shop_data, ...stallDays },
  shoprank,
  site,
  temporary,
  tencent_cloud,
  tusou,
  user: { ...user, ...followed, ...oldBills },
  vip,
  video,
  warehouse: { ...warehouse, ...afterSale, ...goodsStock },
};
