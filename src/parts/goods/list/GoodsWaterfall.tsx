import { FlashList, type FlashListRef, type ListRenderItemInfo } from '@shopify/flash-list';
import { useCallback, useImperativeHandle, useMemo, useRef, type ReactElement, type Ref } from 'react';
import { View, type Animated } from 'react-native';
import { ScrollTopButton } from '../../../components/indicator/ScrollTopButton';
import { ScrollRefreshEnhance } from '../../../components/list/ScrollRefreshEnhance';
import { FooterIndicator } from '../../../components/page/FooterIndicator';
import * as Theme from '../../../components/theme/Theme';
import type { PromoteItem } from '../../../framework/api/records/advert';
import type { GoodsItem } from '../GoodsItem';
import { AnimatedOffset, FollowedScroller, type ScrollEvent } from './FollowedScroller';
import { gettMasonryList, type MasonryEntry } from './masonry';
import { MasonryItem, type CardOptions } from './MasonryItem';

export interface GoodsWaterfallRef {
  scrollToTop: (isAnimated?: boolean) => void;
}

interface Props {
  ref?: Ref<GoodsWaterfallRef>;
  isActive?: boolean;

  goods: readonly GoodsItem[];
  promotes?: readonly PromoteItem[];
  promoteInterval?: number;
  dayOf?: (goods: GoodsItem) => string;
  cardOptions?: CardOptions;

  spaceAboveHeader?: number;
  header?: ReactElement;
  secondCard?: ReactElement;
  whenEmpty?: ReactElement;
  /** In place of what the foot says by itself. */
  footer?: ReactElement;

  onScroll?: (event: ScrollEvent) => void;
  animatedOffset?: Animated.Value;

  isRefreshing?: boolean;
  onRefresh?: () => unknown;
  isLoadingMore?: boolean;
  isAllLoaded?: boolean;
  onEndReached?: () => unknown;
}

const NO_ANCHOR = { disabled: true };

const keyOf = ({ key }: MasonryEntry): string => key;
const typeOf = ({ masonryType }: MasonryEntry): string => masonryType;

const widen = (layout: { span?: number }, { masonryType }: MasonryEntry): void => {
  if (masonryType === 'day') layout.span = 2;
};

/** The two-column goods list that every page shows its goods in. */
export const GoodsWaterfall = (props: Props) => {
  const { goods, promotes, promoteInterval, dayOf, cardOptions, secondCard, animatedOffset, isActive = true } = props;
  const list = useRef<FlashListRef<MasonryEntry>>(null);
  const pull = useRef<ScrollRefreshEnhance>(null);
  const topButton = useRef<ScrollTopButton>(null);

  useImperativeHandle(props.ref, () => ({
    scrollToTop: (isAnimated = false) => list.current?.scrollToOffset({ offset: 0, animated: isAnimated }),
  }));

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

  const onScroll = (event: ScrollEvent): void => {
    pull.current?.checkOffsetY(event);
    topButton.current?.onScroll(event);
    if (isActive) props.onScroll?.(event);
  };

  const footer = props.footer ?? (
    <FooterIndicator loading={props.isLoadingMore} allLoaded={props.isAllLoaded && entries.length > 0} />
  );

  return (
    <AnimatedOffset value={isActive ? animatedOffset : undefined}>
      <View style={styles.frame}>
        <ScrollRefreshEnhance
          ref={pull}
          agentRefresh={Boolean(props.onRefresh)}
          offset={props.spaceAboveHeader}
          refreshing={props.isRefreshing}
          onRefresh={props.onRefresh}
        >
          <FlashList
            ref={list}
            masonry
            numColumns={2}
            optimizeItemArrangement={false}
            data={entries}
            renderItem={drawEntry}
            keyExtractor={keyOf}
            getItemType={typeOf}
            overrideItemLayout={widen}
            contentContainerStyle={{ paddingTop: props.spaceAboveHeader }}
            ListHeaderComponent={props.header}
            ListEmptyComponent={props.whenEmpty}
            ListFooterComponent={footer}
            // Fresh goods begin at the top, not around the card that was in sight.
            maintainVisibleContentPosition={NO_ANCHOR}
            testID="waterfall"
            renderScrollComponent={FollowedScroller}
            showsVerticalScrollIndicator={false}
            scrollEventThrottle={16}
            onScroll={onScroll}
            onEndReached={props.onEndReached}
          />
        </ScrollRefreshEnhance>
        <ScrollTopButton ref={topButton} listInstance={list} />
      </View>
    </AnimatedOffset>
  );
};

const styles = Theme.createStyle({
  frame: { flex: 1, backgroundColor: Theme.color_background_gray },
});
