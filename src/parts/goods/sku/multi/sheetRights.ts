import type { SiteOrderNotice } from '@/framework/api/records/order';
import { isDropshipKnown, isDropshipReady } from '@/utils/item/dropship';
import type { SkuGoods } from '../SkuGoods';

export interface SheetRights {
  buyBtnValid: boolean;
  addCartValid: boolean;
  notice?: string;
}

const OFF_SHELF = '宝贝已下架';
const LATER = '商品暂无代发服务，可先加入进货车待服务开启再下单';

/**
 * Which buttons are enabled for a goods. The rule of its site takes precedence, otherwise the services of its stall
 * decide. If those aren't known, the buttons are enabled, and a press checks them.
 */
export const sheetRights = (goods: SkuGoods, site?: SiteOrderNotice): SheetRights => {
  const { is_show, is_team_open } = goods;
  const isServed = Boolean(is_show) && (isDropshipReady(goods) || !isDropshipKnown(goods));
  const buyBtnValid = site ? site.isSubmitOrder : isServed && Boolean(is_team_open);
  const addCartValid = site ? site.isAddCard : isServed;
  const isForLater = !buyBtnValid && addCartValid && !is_team_open;
  const reason = is_show === 0 && !buyBtnValid ? OFF_SHELF : isForLater ? LATER : undefined;
  return { buyBtnValid, addCartValid, notice: site?.msg || reason };
};
