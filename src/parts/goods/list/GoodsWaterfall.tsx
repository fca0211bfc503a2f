import type { ListRenderItemInfo } from '@shopify/flash-list';
import { useCallback, useMemo, type ReactElement } from 'react';
import type { PromoteItem } from '@/framework/api/records/advert';
import { LongList, type LongListOptions } from '@/parts/list/LongList';
import type { GoodsItem } from '../GoodsItem';
import { gettMasonryList, type MasonryEntry } from './masonry';
import { MasonryItem, type CardOptions } from './MasonryItem';

export interface GoodsWaterfallProps extends LongListOptions {
  goods: readonly GoodsItem[];
  promotes?: readonly PromoteItem[];
  promoteInterval?: number;
  dayOf?: (goods: GoodsItem) => string;
  cardOptions?: CardOptions;
  secondCard?: ReactElement;
}

const keyOf = ({ key }: MasonryEntry): string => key;
const typeOf = ({ masonryType }: MasonryEntry): string => masonryType;

const widen = (layout: { span?: number }, { masonryType }: MasonryEntry): void => {
  if (masonryType === 'day') layout.span = 2;
};

/** The two-column list that all pages with goods use. */
export const GoodsWaterfall = (props: GoodsWaterfallProps) => {
  const { goods, promotes, promoteInterval, dayOf, cardOptions, secondCard, ...list } = props;

  const hasSecondCard = Boolean(secondCard);
  const entries = useMemo(
    () => gettMasonryList({ itemList: goods, promoteList: promotes, interval: promoteInterval, hasSecondCard, dayOf }),
    [goods, promotes, promoteInterval, hasSecondCard, dayOf],
  );

  const drawEntry = useCallback(
    ({ item }: ListRenderItemInfo<MasonryEntry>) => (
      <MasonryItem
        entry={item}
        cardOptions={cardOptions}
        secondCard={item.masonryType === 'second' ? secondCard : undefined}
      />
    ),
    [cardOptions, secondCard],
  );

  return (
    <LongList
      {...list}
      masonry
      numColumns={2}
      data={entries}
      renderItem={drawEntry}
      keyExtractor={keyOf}
      getItemType={typeOf}
      overrideItemLayout={widen}
      testID="waterfall"
    />
  );
};
