/** The calls that are sent without a body. All others have a record, if only an empty one. */
const bare = new Set([
  'item.getMaterialList',
  'goodsbrowsing.postClearAllBrowseHistory',
  'factory.getTypeList',
  'factory.getOssToken',
  'factory.getResourceID',
  'user.postUserLogout',
  'user.getMyFavouriteGoodsIds',
  'user.getMyFavouriteShopsIds',
  'pay.sendResetVerifyCode',
  'pay.sendAddWithdrawAccountCode',
  'pay.sendRemoveWithdrawAccountCode',
  'pay.transportOldBalance',
]);

/** The ids that a service takes only as texts. */
const texts: Readonly<Record<string, readonly string[]>> = {
  'advert.getCommonAdvertByRulesId': ['site_id', 'rule_ids'],
  'promote.getAdverts': ['site_id'],
  'item.getItemList': ['gids'],
  'item.getEsItemList': ['siteId', 'gids', 'shopIDs', 'childIds'],
  'item.getEsShopGoodsList': ['shopId', 'gids'],
  'item.getEsItemStat': ['gids'],
  'item.getFreeShippingList': ['siteId', 'cateIds'],
  'market.searchESShop': ['zdid'],
  'search.getGoodsByTitle': ['siteId'],
  'user.getShopsInfo': ['sids'],
  'user.getShopPartOfGoods': ['shopIDs'],
  'seller.updateShop': ['shop_id'],
  'vip.postAddFavouriteCate': ['cate_ids'],
};

/** What the platform wouldn't accept of a request's form. */
export const flawOf = (call: string, params: Record<string, unknown>, hasBody: boolean): string | undefined => {
  if (!hasBody && !bare.has(call)) return `${call} 缺少请求体`;
  const numbers = (texts[call] ?? []).filter((name) => [params[name]].flat().some((id) => typeof id === 'number'));
  return numbers.length > 0 ? `${call} 的 ${numbers.join()} 应为文本` : undefined;
};
