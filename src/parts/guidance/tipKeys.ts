import { childKey, type StateKey } from '@/framework/store/stateKey';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';

const flag = (name: string): StateKey<boolean> => childKey(STATEKEYS.GUIDANCE_INFO, name) as StateKey<boolean>;

/** The Store keys of the coach marks' flags: true once the user has closed the mark. */
export const tipKeys = {
  common: flag('common'),
  tusouTips: childKey(STATEKEYS.GUIDANCE_INFO, 'tusou') as StateKey<Record<string, boolean>>,
  item: flag('itemLongPressTip'),
  itemShare: flag('itemShareTip'),
  shopNoti: flag('shopNoti'),
  shopShare: flag('shopShareTip'),
  videoEntry: flag('video'),
  discoverEntry: flag('discovery'),
  moreEntry: flag('moreEntry'),
  siteSwitch: flag('siteSwitch'),
  newsEntry: flag('newsEntry'),
  factoryEntry: flag('factoryEntry'),
  vipShopEntry: flag('vipShopEntry'),
  topicEntry: flag('topicEntry'),
  spotEntry: flag('spotEntry'),
  billSwitch: flag('billSwitch'),
  orderSwitch: flag('orderSwitch'),
  shopTrendChart: flag('shopTrendChart'),
  uploadTrendLineChart: flag('uploadTrendLineChart'),

  tipOff: (key: StateKey<boolean>): void => Store.update(key, true),
};

export const TUSOU_TIP_1 = childKey(tipKeys.tusouTips, '_1');
export const TUSOU_TIP_2 = childKey(tipKeys.tusouTips, '_2');
export const TUSOU_TIP_3 = childKey(tipKeys.tusouTips, '_3');
export const tusouTipKeys = [TUSOU_TIP_1, TUSOU_TIP_2, TUSOU_TIP_3] as const;
