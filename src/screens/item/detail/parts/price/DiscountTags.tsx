import { Label } from '@/components/badge/Label';
import { PressArea } from '@/components/form/PressArea';
import { formatPrice } from '@/utils/common/formatPrice';
import { openPostageDiscount, openSpotDiscount } from './campaigns';

export interface Discounts {
  /** What the stall takes off each order, in yuan. */
  itemDiscount?: number;
  isPostageDiscount?: boolean;
  isSpotDiscount?: boolean;
  isDiscountRelease?: boolean;
}

const Campaign = ({ name, onPress }: { name: string; onPress: () => void }) => (
  <PressArea aria-label={`${name}，查看活动`} hitSlop={{ top: 14, bottom: 14, left: 3, right: 3 }} onPress={onPress}>
    <Label>{name}</Label>
  </PressArea>
);

export const DiscountTags = ({ itemDiscount = 0, isPostageDiscount, isSpotDiscount, isDiscountRelease }: Discounts) => (
  <>
    {isPostageDiscount && <Campaign name="运费立减" onPress={openPostageDiscount} />}
    {isSpotDiscount && <Campaign name="现货立减" onPress={openSpotDiscount} />}
    {itemDiscount >= 0.5 && <Label kind="offer">{`下单减 ${formatPrice(itemDiscount, 0)} 元`}</Label>}
    {isDiscountRelease && <Label>立减大放送</Label>}
  </>
);
