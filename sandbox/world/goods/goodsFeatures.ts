import { EGoodsTag } from '@/framework/config/enums/goods';
import type { Goods } from './goods';

interface Feature {
  key: string;
  title: string;
  isShown: (goods: Goods) => boolean;
}

/** The filters besides category, price and size. */
export const goodsFeatures: readonly Feature[] = [
  { key: 'video', title: '有视频', isShown: ({ hasVideo }) => hasVideo },
  { key: 'flagship', title: '实力商家', isShown: ({ stall }) => stall.isFlagship },
  { key: 'recomme', title: '档口推荐', isShown: ({ isPinned }) => isPinned },
  { key: 'realshot', title: '实拍', isShown: ({ isRealShot }) => isRealShot },
  { key: 'deliver36h', title: '36小时发货', isShown: ({ tags }) => tags.includes(EGoodsTag.DELIVERIN36H) },
  { key: 'postfree', title: '包邮', isShown: ({ tags }) => tags.includes(EGoodsTag.POSTAGEFREE) },
];

/** Goods that are sold before they are made count as a feature in some calls. No goods have one that isn't known. */
export const hasFeature = (goods: Goods, key: string): boolean =>
  key === 'preSelling'
    ? goods.tags.includes(EGoodsTag.PRESELL)
    : Boolean(goodsFeatures.find((feature) => feature.key === key)?.isShown(goods));
