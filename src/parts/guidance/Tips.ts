/** All coach marks of the app, and the flags of those that were seen. */
export { ItemLongPressTip } from './ItemLongPressTip';
export * from './measuredTips';
export {
  checkDiscoveryEntryNoti,
  checkItemShareNoti,
  checkMoreEntryNoti,
  checkShopShareNoti,
  checkSiteSwitchNoti,
  checkVideoEntryNoti,
} from './placedTips';
export { checkShopNoti, ShopNoticTip } from './ShopNoticTip';
export { tipKeys, TUSOU_TIP_1, TUSOU_TIP_2, TUSOU_TIP_3 } from './tipKeys';
export { checkTusouTips } from './tusouTips';
