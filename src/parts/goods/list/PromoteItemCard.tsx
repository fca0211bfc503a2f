import { memo } from 'react';
import { PressArea } from '@/components/form/PressArea';
import { ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';
import type { PromoteItem } from '@/framework/api/records/advert';
import layout, { cardWidth } from '@/utils/item/GoodsCardLayout';
import { openPromote } from './openPromote';

export interface PromoteItemCardProps {
  data: PromoteItem;
  height: number;
}

/** An advert card between the goods. */
export const PromoteItemCard = memo(function PromoteItemCard({ data, height }: PromoteItemCardProps) {
  return (
    <PressArea
      aria-label="推广"
      onPress={() => openPromote(data)}
      pressedOpacity={Theme.press.card}
      style={[layout.card, { height }]}
    >
      <ImageExtra source={data.resource_url} resizeMode="cover" style={{ width: cardWidth, height }} />
    </PressArea>
  );
});
