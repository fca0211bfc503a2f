/*
 * Picks the badges of a goods from its flags, its site and its tags.
 */
import { EGoodsTag } from '../../../../framework/config/enums/goods';
import { ESite } from '../../../../framework/config/enums/sites';
import type { LoadedGoods } from '../../../../utils/item/LoadedGoods';

export type Badge = '实拍' | '现货' | '36小时发货';

/** What the platform vouches for, in the order of the badges. */
export const badgesOf = ({ is_real_shot, is_available, zdid, tags }: Partial<LoadedGoods>): Badge[] => {
  // The order here is the order of the result. A goods without tags gives undefined for the last
  // one, which counts as not shown.
  const badges: [Badge, boolean | undefined][] = [
    ['实拍', is_real_shot === 1],
    ['现货', is_available === 1 && String(zdid) === ESite.GZ],
    ['36小时发货', tags?.includes(EGoodsTag.DELIVERIN36H)],
  ];
  return badges.flatMap(([badge, isShown]) => (isShown ? [badge] : []));
};
