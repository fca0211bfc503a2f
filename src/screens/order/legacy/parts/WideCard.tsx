import type { ComponentProps } from 'react';
import * as Theme from '@/components/theme/Theme';
import { InsetCard } from '@/screens/order/detail/InsetCard';

/** A summary from edge to edge, as the pages of older refunds and returns have them. */
export const WideCard = ({ style, ...card }: ComponentProps<typeof InsetCard>) => (
  <InsetCard {...card} style={[wideCard, style]} />
);

export const { wideCard } = Theme.createStyle({
  wideCard: { marginHorizontal: 0, paddingHorizontal: 16, borderRadius: 0 },
});
