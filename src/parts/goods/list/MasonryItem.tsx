import { memo, type ReactElement } from 'react';
import { View } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { useStored } from '@/framework/store/useStored';
import { Store } from '@/framework/store/Store';
import { ITEM_CARD_SPACING } from '@/utils/item/GoodsCardLayout';
import { ItemCard, type ItemProps } from '../card/ItemCard';
import { DayHeader } from './DayHeader';
import type { MasonryEntry } from './masonry';
import { PromoteItemCard } from './PromoteItemCard';

/** Options that a list passes to all of its cards. */
export type CardOptions = Omit<ItemProps, 'data' | 'index' | 'active'>;

export interface MasonryItemProps {
  entry: MasonryEntry;
  cardOptions?: CardOptions;
  secondCard?: ReactElement;
}

/** Only the cards whose buttons open or close render again. */
const GoodsCell = (props: ItemProps) => {
  const active = useStored(() => Store.getStored(STATEKEYS.ITEMS_LIST_ACTIVE_ITEM) === props.data.gid_unique);
  return <ItemCard showIconWithPostFree showIconWithInvoice {...props} active={active} />;
};

const content = ({ entry, cardOptions, secondCard }: MasonryItemProps): ReactElement => {
  switch (entry.masonryType) {
    case 'item':
      return <GoodsCell {...cardOptions} data={entry.data} index={entry.index} />;
    case 'promote':
      return <PromoteItemCard data={entry.data} height={entry.height} />;
    case 'second':
      return <View style={styles.second}>{secondCard}</View>;
    case 'day':
      return <DayHeader date={entry.date} />;
  }
};

/** One cell of a waterfall: the cards of both columns touch the screen's edges. */
export const MasonryItem = memo(function MasonryItem(props: MasonryItemProps) {
  const { masonryType, column } = props.entry;
  return <View style={masonryType !== 'day' && (column ? styles.right : styles.left)}>{content(props)}</View>;
});

const styles = Theme.createStyle({
  left: { alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  second: { marginTop: ITEM_CARD_SPACING },
});
