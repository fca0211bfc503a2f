import { cartStall, type CartGoods, type CartLine, type CartStall } from '../records/cart';
import { get, post, type NoData, type NoParams } from './entry';

type UpdateParams = Pick<CartLine, 'id' | 'goodsID' | 'siteID' | 'color' | 'size' | 'count'>;
/** Sets the counts, or adds to them with "append". */
type PutParams = { siteID: number; goodsInfos: CartGoods[]; appendType?: 'append' };

/** The purchase cart, one for each site. */
export const cart = {
  updateDaifaCart: post<NoParams, unknown>('/daifa/cart/update', 430),
  deleteDaifaCart: post<NoParams, unknown>('/daifa/cart/delete', 431),
  getDaifaCartList: get<NoParams, unknown>('/daifa/cart/list', 432),
  addMultiGoods: post<NoParams, unknown>('/daifa/cart/batch/add', 501),
  addDaifaCart: post<NoParams, unknown>('/daifa/cart/add', 427),
  getInvalidCartList: get<NoParams, unknown>('/daifa/cart/invalid', 4248),
  getDaifaCartShops: get<NoParams, unknown>('/daifa/cart/all', 4255),
  postDaifaCartGoods: post<NoParams, unknown>('/daifa/cart/detail', 4256),
  getDaifaCartTips: get<NoParams, unknown>('/daifa/order/pre-check', 5121),
  /** The whole cart at once; `total` counts its lines. */
  getCartList: get<{ siteID: number }, { items: CartStall[]; total: number }>('/v/cart/list?host=agencyorder', 8790, {
    items: [cartStall],
  }),
  getCartCount: get<NoParams, { siteID: number; count: number }[]>('/v/cart/count?host=agencyorder', 8797, []),
  deleteCartItems: post<{ ids: number[] }, NoData>('/cart/delete?host=agencyorder', 8791),
  updateCartItem: post<UpdateParams, NoData>('/cart/update?host=agencyorder', 8792),
  putCartItem: post<PutParams, NoData>('/cart/put?host=agencyorder', 8793),
};
