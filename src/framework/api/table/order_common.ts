import { get, post, type NoParams } from './entry';

/** The older address calls, now replaced by `order_commonv2`. */
export const order_common = {
  getDaifaGift: get<NoParams, unknown>('/daifa/team/wrapandgift/list', 417),
  postDaifaDefaultAddress: post<NoParams, unknown>('/daifa/address/default', 452),
  getProvinces: get<NoParams, unknown>('/daifa/address/select-data', 455),
  postEditAddress: post<NoParams, unknown>('/daifa/address/update', 456),
  postDeleteAddress: post<NoParams, unknown>('/daifa/address/delete', 457),
  postCreateAddress: post<NoParams, unknown>('/daifa/address/create', 458),
  getTBAddress: get<NoParams, unknown>('/taobao/address/analysis', 459),
  getOrderSendType: get<NoParams, unknown>('/daifa/order/sendtype', 503),
  postDeleteMultiAddress: post<NoParams, unknown>('/daifa/address/batch-delete', 596),
  getAddresses: get<NoParams, unknown>('/daifa/address/receive', 8769),
};
